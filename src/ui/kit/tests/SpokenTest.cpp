#include <QtGui/private/qguiapplication_p.h>
#include <QtGui/qpa/qplatformaccessibility.h>
#include <QtGui/qpa/qplatformintegration.h>

#include <QAccessible>
#include <functional>

#include "core/time/ManualClock.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/kit/spoken/SpokenNews.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {
namespace {

using Action = QAccessibleActionInterface;

struct SpokenTest : KitTest {
    ManualClock Time;

    QAccessibleInterface& Told(const char* name) {
        return *QAccessible::queryAccessibleInterface(&Find<QQuickItem>(name));
    }
};

TEST_F(SpokenTest, ATextIsToldOnce) {
    Show(R"(Column {
        Label { markup: "Lost: <b>3</b> &amp; more" }
        Label { text: "Hidden"; visible: false }
        TextButton { text: "Recall" }
        Row {
            Accessible.role: Accessible.ListItem
            Accessible.name: "3 fleets"
            Label { text: "3" }
        }
        Item {
            Accessible.role: Accessible.Dialog
            Label { text: "They turn back at once." }
        }
    })");
    std::vector<std::string> told;
    const std::function<void(QAccessibleInterface&)> tell = [&](QAccessibleInterface& place) {
        for (int i = 0; i < place.childCount(); ++i) {
            if (!place.child(i)->state().invisible) {
                told.push_back(place.child(i)->text(QAccessible::Name).toStdString());
            }
            tell(*place.child(i));
        }
    };
    tell(*QAccessible::queryAccessibleInterface(&Window));
    EXPECT_THAT(told, testing::ElementsAre("Lost: 3 & more", "Recall", "3 fleets", "", "They turn back at once."));
}

TEST_F(SpokenTest, AHiddenPasswordIsKept) {
    Show(R"(Column {
        Label { text: "Password" }
        TextInput {
            property string name: "Password"
            objectName: "field"
            text: "Star42"
            echoMode: TextInput.Password
            passwordCharacter: "*"
            Accessible.name: name
        }
    })");
    auto& field = Find<QQuickItem>("field");
    EXPECT_EQ(Told("field").text(QAccessible::Name), "Password");
    const auto told = [&] { return QAccessible::queryAccessibleInterface(&field)->textInterface()->text(0, 6); };
    EXPECT_EQ(told(), "******");
    field.setProperty("echoMode", 0);
    EXPECT_EQ(told(), "Star42");
}

TEST_F(SpokenTest, ALinkIsForgottenWithItsText) {
    QQuickItem& look =
        Show(R"(Label { textFormat: Text.StyledText; text: '<a href="https://example.org">Our page</a>' })");
    QAccessibleInterface* link = QAccessible::queryAccessibleInterface(&look)->child(0);
    ASSERT_NE(link, nullptr);
    const QAccessible::Id id = QAccessible::uniqueId(link);
    Remove(look);
    EXPECT_EQ(QAccessible::accessibleInterface(id), nullptr);
}

TEST_F(SpokenTest, TheRowsOfAListAreToldAlsoOutOfSight) {
    Show(R"(Item {
        objectName: "place"
        Accessible.role: Accessible.Pane
        component Row: Item { width: 100; height: 50 }
        ListView {
            objectName: "list"
            width: 100
            height: 100
            cacheBuffer: 100
            model: 3
            delegate: Row { Accessible.role: Accessible.ListItem; Accessible.name: "Row " + index }
            footer: Row { Label { text: "Plain" } }
        }
    })");
    const auto told = [this] {
        std::vector<std::string> names;
        for (int i = 0; i < Told("place").childCount(); ++i) {
            names.push_back(Told("place").child(i)->text(QAccessible::Name).toStdString());
        }
        return names;
    };
    Find<QQuickItem>("list").setProperty("contentY", 100);
    EXPECT_THAT(told(), testing::UnorderedElementsAre("Row 0", "Row 1", "Row 2", "Plain"));
}

TEST_F(SpokenTest, CountingIsNoNews) {
    auto& label = static_cast<LocalizedTextField&>(Show("Label {}"));
    for (const auto& [text, isNews] : {std::pair("Solar plant 1m 1s", true), {"Solar plant 1m", false},
             {"Solar plant 59s", false}, {"Solar plant 1", true}, {"Solar plant", false}, {"Wind park", true}}) {
        int told = 0;
        // The player hears no name that is still being put together.
        for (const QString& each : {QString("Solar"), QString(text)}) {
            label.SetText(each.toStdString());
            QAccessibleEvent change(&label, QAccessible::NameChanged);
            TellNews(change, [&](QAccessibleEvent&) { ++told; });
        }
        QCoreApplication::sendPostedEvents(&label);
        EXPECT_EQ(told, isNews) << text;
    }
}

TEST_F(SpokenTest, AReaderGoesOnWhenItsPlaceIsGone) {
    QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(true);
    static QString at;
    const auto before = QAccessible::installUpdateHandler([](QAccessibleEvent* event) {
        at = event->type() == QAccessible::Focus ? event->accessibleInterface()->text(QAccessible::Name) : at;
    });
    Show(R"(Item {
        Column {
            objectName: "overview"
            Label { text: "My notes" }
            TextButton { objectName: "fuel"; text: "Fuel" }
            TextButton { objectName: "cargo"; text: "Cargo" }
            TextButton { objectName: "new"; text: "New note" }
        }
        Column {
            objectName: "editor"
            visible: false
            width: 300; height: 300
            Label { text: "Subject" }
        }
        Item {
            objectName: "screen"
            Item { objectName: "list"; Accessible.role: Accessible.Pane }
            Label { text: "Next page" }
        }
    })");
    const auto hide = [this](const char* name) { Find<QQuickItem>(name).setVisible(false); };
    const auto standOn = [&](const char* name) {
        at = "";
        Told(name).actionInterface()->doAction(Action::pressAction());
        emit Window.afterAnimating();
    };
    standOn("fuel");
    EXPECT_EQ(at, "") << "it stays on what is still there";
    hide("fuel");
    emit Window.afterAnimating();
    EXPECT_EQ(at, "Cargo") << "what comes next";

    standOn("new");
    hide("new");
    hide("overview");
    Find<QQuickItem>("editor").setVisible(true);
    emit Window.afterAnimating();
    EXPECT_EQ(at, "Subject") << "the next step";

    Foothold::GoOnIn(Find<QQuickItem>("screen"));
    hide("editor");
    emit Window.afterAnimating();
    EXPECT_EQ(at, "Subject") << "it waits for the list";
    Show("Label { text: 'Report' }").setParentItem(&Find<QQuickItem>("list"));
    emit Window.afterAnimating();
    EXPECT_EQ(at, "Report") << "a new screen";
    Foothold::Change({});
    QAccessible::installUpdateHandler(before);
}

TEST_F(SpokenTest, IPhonesHearWhatQtDoesNotTellThem) {
    qputenv("ZORNA_VOICEOVER", "1");
    Show(R"(Column {
        TextButton {
            objectName: "tab"
            text: "Fleets"
            Accessible.role: Accessible.PageTab
            Accessible.checkable: true
            Accessible.checked: true
        }
        TextInput { objectName: "field"; text: "120"; Accessible.name: "Metal" }
        Label { objectName: "label"; text: "Capacity" }
    })");
    EXPECT_EQ(Told("tab").role(), QAccessible::Button);
    EXPECT_TRUE(Told("tab").state().selected);
    EXPECT_EQ(Told("field").text(QAccessible::Name), "Metal, 120");
    for (const char* name : {"tab", "field", "label"}) {
        EXPECT_TRUE(Told(name).actionInterface()->actionNames().contains(Action::pressAction())) << name;
    }
    Told("field").actionInterface()->doAction(Action::pressAction());
    EXPECT_TRUE(Find<QQuickItem>("field").hasActiveFocus());
    // The focus leads the reader back to what it has pressed, but not away from what is being written.
    Told("tab").actionInterface()->doAction(Action::pressAction());
    EXPECT_TRUE(Find<QQuickItem>("field").hasActiveFocus());
    Find<QQuickItem>("field").setFocus(false);
    Told("tab").actionInterface()->doAction(Action::pressAction());
    EXPECT_TRUE(Find<QQuickItem>("tab").hasActiveFocus());
    qunsetenv("ZORNA_VOICEOVER");
}

TEST_F(SpokenTest, PhonesAreSentOnlyWhereTheyHaveSomethingToSay) {
    Show(R"(Column {
        objectName: "screen"
        Accessible.role: Accessible.Pane
        TextButton { objectName: "button"; text: "Recall" }
        Item { objectName: "dialog"; visible: false; Accessible.role: Accessible.Dialog }
    })");
    const auto expectOnlyButton = [this] {
        for (const auto& [name, isTold] : {std::pair("screen", false), {"button", true}}) {
            QAccessibleEvent focus(&Find<QQuickItem>(name), QAccessible::Focus);
            bool isSent = false;
            TellNews(focus, [&](QAccessibleEvent&) { isSent = true; });
            EXPECT_EQ(isSent, isTold) << name;
        }
    };
    expectOnlyButton();
    qputenv("ZORNA_VOICEOVER", "1");
    expectOnlyButton();
    // A dialog that goes would send them to the top of the screen.
    EXPECT_NE(Told("dialog").role(), QAccessible::Dialog);
    qunsetenv("ZORNA_VOICEOVER");
}

TEST_F(SpokenTest, AFingerFindsOnIPhonesWhatItTouches) {
    qputenv("ZORNA_VOICEOVER", "1");
    Show(R"(Item {
        Item {
            width: 200
            height: 50
            clip: true
            TextButton { objectName: "row"; width: 200; height: 80; text: "Admiral" }
            Item { TextButton { objectName: "hire"; x: 150; width: 50; height: 50; text: "Hire" } }
            TextButton { objectName: "next row"; y: 80; width: 200; height: 80; text: "Engineer" }
        }
        TextButton { objectName: "grip"; z: 1; y: 50; width: 60; height: 50; text: "Close" }
        TextButton { objectName: "menu"; y: 50; width: 200; height: 50; text: "Menu" }
    })");
    const QRect menu = Told("menu").rect();
    EXPECT_EQ(Told("row").rect(), QRect(menu.topLeft() - QPoint(0, 50), QSize(150, 50)));
    EXPECT_EQ(Told("grip").rect(), QRect(menu.topLeft(), QSize(60, 50))) << "the menu is below it";
    EXPECT_FALSE(Told("next row").rect().intersects(menu));
    EXPECT_FALSE(Told("next row").rect().isEmpty()) << "swipes still lead there";
    qunsetenv("ZORNA_VOICEOVER");
}

}  // namespace
}  // namespace zorna
