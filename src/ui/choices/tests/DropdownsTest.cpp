#include <QtQuick/private/qquickwindow_p.h>
#include <QQmlContext>

#include "core/localization/WordTables.h"
#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/choices/dropdowns/DataDropdown.h"
#include "ui/choices/dropdowns/Dropdown.h"
#include "ui/choices/dropdowns/DropdownItem.h"
#include "ui/choices/dropdowns/DropdownPanel.h"
#include "ui/kit/tests/Eventually.h"
#include "ui/kit/tests/KitTest.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using Item = DataDropdown::Item;

struct DropdownsTest : KitTest {
    template <class T>
    T& ShowDropdown(const QByteArray& look) {
        return static_cast<T&>(Show("import Zorna.Choices\n" + look));
    }
    static void Fill(BaseDropdown& dropdown, const std::vector<std::string>& texts) {
        for (const std::string& text : texts) {
            dropdown.Add(text, {}, text + "!");
        }
    }
    /// The entries of the open list, from the top.
    std::vector<DropdownItem*> Entries() {
        QQuickWindowPrivate::get(&Window)->polishItems();
        std::vector<DropdownItem*> entries;
        CollectEntries(*Window.contentItem(), entries);
        std::ranges::sort(entries, {}, [](const QQuickItem* item) { return item->y(); });
        return entries;
    }
    static void CollectEntries(const QQuickItem& item, std::vector<DropdownItem*>& entries) {
        for (QQuickItem* child : item.childItems()) {
            if (auto* entry = qobject_cast<DropdownItem*>(child)) {
                entries.push_back(entry);
            }
            CollectEntries(*child, entries);
        }
    }
    void Pick(const BaseDropdown& dropdown, std::size_t entry) {
        if (!dropdown.Field()->IsOpen()) {
            Touch(*dropdown.Field());
        }
        Touch(*Entries().at(entry));
    }
    static std::string Caption(const BaseDropdown& dropdown) {
        return dropdown.Field()->property("caption").toString().toStdString();
    }

    ManualClock Time;
    FrameLoop Frames;
};

TEST_F(DropdownsTest, ScreensFollowTheChoice) {
    auto& dropdown = ShowDropdown<DataDropdown>("DataDropdown { width: 300 }");
    std::vector<std::optional<Item>> told;
    dropdown.ActiveItem.Subscribe([&](const auto& item) { told.push_back(item); }).AddTo(Ends);
    Fill(dropdown, {"Attack", "Transport", "Espionage"});
    Pick(dropdown, 0);
    Pick(dropdown, 2);
    EXPECT_FALSE(dropdown.Field()->IsOpen());
    Press(*dropdown.Field());
    EXPECT_TRUE(dropdown.Field()->IsOpen());
    Press(*dropdown.Field(), {0, 500});
    EXPECT_FALSE(dropdown.Field()->IsOpen());
    EXPECT_EQ(Caption(dropdown), "Espionage");
    EXPECT_EQ(*dropdown.GetAdditionalData<std::string>(2), "Espionage!");

    dropdown.Clear();
    EXPECT_EQ(Caption(dropdown), "");
    Fill(dropdown, {"Angriff", "Transport", "Spionage"});
    dropdown.Select(2);
    dropdown.Clear();
    Fill(dropdown, {"A", "B", "C"});
    Pick(dropdown, 2);
    EXPECT_THAT(told, ElementsAre(std::nullopt, Item{0, "Attack"}, Item{2, "Espionage"}, std::nullopt,
                          Item{2, "Spionage"}, std::nullopt, Item{2, "C"}));
}

TEST_F(DropdownsTest, TheListGoesWhereItsFieldGoes) {
    auto& dropdown = ShowDropdown<DataDropdown>("DataDropdown { width: 300 }");
    Fill(dropdown, {"Attack", "Transport"});
    Touch(*dropdown.Field());
    dropdown.setY(200);
    emit Window.frameSwapped();
    EXPECT_GT(Entries().front()->mapToScene({}).y(), 200 + dropdown.height());
}

TEST_F(DropdownsTest, AllEntriesAreInSightWhicheverIsChosen) {
    auto& dropdown = ShowDropdown<DataDropdown>("DataDropdown { width: 300 }");
    Fill(dropdown, {"Attack", "Transport"});
    dropdown.Select(1);
    Touch(*dropdown.Field());
    Frames.RunFrame();
    EXPECT_GT(Entries().front()->mapToScene({}).y(), dropdown.height());
}

TEST_F(DropdownsTest, TheKeyboardAloneIsEnough) {
    auto& dropdown = ShowDropdown<DataDropdown>("DataDropdown { width: 300; field.focus: true }");
    Fill(dropdown, {"Attack", "Transport", "Espionage"});
    dropdown.SelectFirst();
    dropdown.Field()->forceActiveFocus();
    for (const Qt::Key key : {Qt::Key_Space, Qt::Key_Down, Qt::Key_Return}) {
        PressKey(key);
    }
    EXPECT_EQ(dropdown.ActiveItem.Value(), (Item{1, "Transport"}));
    for (const Qt::Key key : {Qt::Key_Return, Qt::Key_Down, Qt::Key_Escape}) {
        PressKey(key);
    }
    EXPECT_EQ(dropdown.ActiveItem.Value(), (Item{1, "Transport"}));
    EXPECT_FALSE(dropdown.Field()->IsOpen());
    EXPECT_TRUE(dropdown.Field()->hasActiveFocus());
}

TEST_F(DropdownsTest, FindsAnOptionByWhatItKeeps) {
    auto& dropdown = ShowDropdown<DataDropdown>("DataDropdown {}");
    EXPECT_FALSE(dropdown.Select<int>(5));
    dropdown.Add("none");
    dropdown.Add("text", {}, std::string("5"));
    dropdown.AddKey("ResourceType.Metal", {}, {}, 5);
    EXPECT_TRUE(dropdown.Select<int>(5));
    EXPECT_EQ(dropdown.ActiveItem.Value(), (Item{2, "Metal"}));
    EXPECT_FALSE(dropdown.Select<int>(6));
    EXPECT_EQ(dropdown.GetAdditionalData<int>(1), nullptr);
    EXPECT_EQ(dropdown.GetAdditionalData<int>(-1), nullptr);
    dropdown.SelectByText("text");
    dropdown.SelectByText("nowhere");
    dropdown.Select(-1);
    EXPECT_EQ(dropdown.ActiveItem.Value(), (Item{1, "text"}));
    dropdown.Field()->setProperty("placeholderKey", "Generic.No");
    dropdown.Select(-1);
    EXPECT_EQ(dropdown.ActiveItem.Value(), std::nullopt);
    EXPECT_EQ(Caption(dropdown), "No");
    EXPECT_THAT(dropdown.SelectedOptions(), IsEmpty());
}

struct RecipientsTest : DropdownsTest {
    std::vector<std::string> Chosen() const {
        std::vector<std::string> texts;
        for (const DropdownOption& option : Recipients.SelectedOptions()) {
            texts.push_back(option.Text);
        }
        return texts;
    }

    Dropdown& Recipients = ShowDropdown<Dropdown>("Dropdown { width: 300; field.multiSelect: true }");
};

TEST_F(RecipientsTest, AnyNumberCanBeChosenAndStaysWhenTheOptionsAreFilledAnew) {
    Fill(Recipients, {"Ravenna", "Orion", "Vega"});
    std::vector<Dropdown::Selection> told;
    Recipients.OnSelectionChanged().Subscribe([&](const auto& selection) { told.push_back(selection); }).AddTo(Ends);
    EXPECT_EQ(Caption(Recipients), "None");
    Pick(Recipients, 2);
    EXPECT_EQ(Caption(Recipients), "Ravenna");
    Pick(Recipients, 4);
    EXPECT_EQ(Caption(Recipients), "Several");
    EXPECT_THAT(told, ElementsAre(Dropdown::Selection{1, ""}, Dropdown::Selection{5, ""}));
    PressKey(Qt::Key_Escape);

    Recipients.Clear();
    Fill(Recipients, {"Ravenna", "Orion", "Vega", "Lyra"});
    EXPECT_THAT(Chosen(), ElementsAre("Ravenna", "Vega"));
    EXPECT_EQ(Caption(Recipients), "Several");
    Pick(Recipients, 1);
    EXPECT_EQ(Recipients.ActiveIndex(), 15);
    EXPECT_EQ(Caption(Recipients), "All");
    Pick(Recipients, 0);
    EXPECT_THAT(Chosen(), IsEmpty());
    Recipients.SetMultiSelectionRawValue(5);
    Recipients.Select(1);
    EXPECT_THAT(Chosen(), ElementsAre("Ravenna", "Orion", "Vega"));
}

TEST_F(RecipientsTest, AHundredFriendsAreNoConfusion) {
    for (int friendNumber = 0; friendNumber < 100; ++friendNumber) {
        Recipients.Add(std::to_string(friendNumber));
    }
    Recipients.Select(33);
    Recipients.Select(97);
    EXPECT_THAT(Chosen(), ElementsAre("33", "97"));
    Recipients.Field()->SetChosen({2, 66});
    EXPECT_THAT(Chosen(), ElementsAre("2", "66"));
    Touch(*Recipients.Field());
    EXPECT_LT(Entries().size(), 40);
}

TEST_F(RecipientsTest, TheTextsForNoneAllAndSeveralAreShared) {
    auto& other = ShowDropdown<Dropdown>("Dropdown { field.multiSelect: true }");
    auto& single = ShowDropdown<Dropdown>("Dropdown {}");
    Fill(other, {"a", "b"});
    single.SetMultiSelectKeys("Generic.Ok", "Generic.Ok", "Generic.Ok");
    EXPECT_EQ(Caption(other), "None");
    Recipients.SetMultiSelectKeys("Generic.No", "Dropdown.Everything", "Dropdown.Mixed");
    EXPECT_EQ(Caption(other), "No");
    WordTables::SelectLanguage("de-DE");
    EXPECT_EQ(Caption(other), "Nein");
    Recipients.SetMultiSelectKeys("Dropdown.Nothing", "Dropdown.Everything", "Dropdown.Mixed");
}

TEST_F(DropdownsTest, CodeThatSelectsTheSameTellsNobody) {
    auto& dropdown = ShowDropdown<Dropdown>("Dropdown { width: 300 }");
    std::vector<Dropdown::Selection> told;
    dropdown.OnSelectionChanged().Subscribe([&](const auto& selection) { told.push_back(selection); }).AddTo(Ends);
    Fill(dropdown, {"a", "b"});
    dropdown.Select(1);
    dropdown.Clear();
    Fill(dropdown, {"c", "d"});
    dropdown.Select(1);
    EXPECT_EQ(Caption(dropdown), "d");
    EXPECT_THAT(told, ElementsAre(Dropdown::Selection{1, "b"}));
}

TEST_F(DropdownsTest, EachNewEntryIsAnnouncedWithWhatItKeeps) {
    auto& dropdown = ShowDropdown<DataDropdown>("DataDropdown { width: 300 }");
    Fill(dropdown, {"a", "b"});
    std::vector<std::string> announced;
    dropdown.OnItemCreated()
        .Subscribe(
            [&](const auto& created) { announced.push_back(std::any_cast<std::string>(created.AdditionalData)); })
        .AddTo(Ends);
    Touch(*dropdown.Field());
    // The list makes its entries only when it is laid out.
    EXPECT_TRUE(Eventually([&] { return announced.size() == 2; }));
    EXPECT_THAT(announced, ElementsAre("a!", "b!"));
}

TEST_F(DropdownsTest, ALookGivesTheValueAndAnOptionItsColour) {
    auto& dropdown = ShowDropdown<LocalizedDropdown>(R"(LocalizedDropdown {
        property int wanted: 1
        width: 300; optionKeys: ["Generic.Ok", "Generic.Cancel"]; value: wanted
    })");
    EXPECT_EQ(dropdown.Value(), 1);
    dropdown.setProperty("wanted", 0);
    EXPECT_EQ(dropdown.Value(), 0);

    dropdown.AddOption({.Text = "red", .Image = "metal", .ImageColor = {1, 0, 0, 1}});
    Touch(dropdown);
    const auto entries = Entries();
    EXPECT_EQ(entries.at(2)->property("image"), "metal/#ffff0000");
}

class Section : public QQuickItem, public IDropdownSubPanel {
public:
    Section(std::string key, QQuickItem& parent)
        : QQuickItem(&parent)
        , Key(std::move(key)) {}
    Localizable Localization() const override { return {Key}; }
    QQuickItem& SceneObject() override { return *this; }
    bool IsActivatable() const override { return CanActivate; }

    std::string Key;
    bool CanActivate = true;
};

TEST_F(DropdownsTest, APanelShowsOneSectionAtATime) {
    QQuickItem sections;
    Section metal("ResourceType.Metal", sections);
    Section crystal("ResourceType.Crystal", sections);
    Section energy("ResourceType.Energy", sections);
    crystal.CanActivate = false;
    Engine.rootContext()->setContextProperty("allSections", &sections);
    auto& panel = ShowDropdown<DropdownPanel>("DropdownPanel { width: 300; height: 500; content: allSections }");
    EXPECT_TRUE(metal.isVisible());
    EXPECT_FALSE(energy.isVisible());

    panel.Activate(1);
    EXPECT_FALSE(metal.isVisible());
    EXPECT_FALSE(crystal.isVisible());
    EXPECT_TRUE(energy.isVisible());
    energy.Key = "ResourceType.Food";
    panel.UpdateLoca();
    EXPECT_EQ(panel.property("activeSubPanelText").value<LocalizedTextField*>()->Text(), "Food");

    metal.CanActivate = energy.CanActivate = false;
    panel.UpdateLoca();
    EXPECT_FALSE(energy.isVisible());
    Remove(panel);
}

}  // namespace
}  // namespace zorna
