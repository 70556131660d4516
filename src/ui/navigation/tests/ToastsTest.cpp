#include <QQmlComponent>

#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/OverlayContentRoot.h"
#include "ui/navigation/tests/Stage.h"
#include "ui/navigation/toasts/ToolTipSimple.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using namespace std::chrono_literals;

struct ToastsTest : Stage {
    ToastsTest() { Overlay = ShownBelow<OverlayContentRoot>(*Window.contentItem()).front(); }
    /// What the toast that is up says.
    std::string Toast() const {
        const auto toasts = ShownBelow<ToolTipSimple>(*Overlay);
        return !toasts.empty() && toasts.front()->IsActive() ? TextsInSight().back() : "";
    }
    std::vector<std::string> Seen;
    QQuickItem* Overlay;
};

TEST_F(ToastsTest, ComeOneAfterTheOther) {
    ToolTips().ShowInfoForKey("The fleet is on its way", [&] { Seen.push_back(Toast() + "|"); });
    ToolTips().ShowErrorForKey("");
    ToolTips().ShowErrorForKey("Not enough deuterium", {}, 3s);
    ToolTips().ShowInfo(Localizable::AsItStands("Generic.Yes"));
    for (int second = 0; second < 8; ++second) {
        Seen.push_back(Toast());
        Time.Advance(1s);
    }
    EXPECT_THAT(Seen, ElementsAre("The fleet is on its way", "The fleet is on its way", "|", "Not enough deuterium",
                          "Not enough deuterium", "Not enough deuterium", "Generic.Yes", "Generic.Yes", ""));
}

TEST_F(ToastsTest, CoverNoButton) {
    const auto coversAny = [&](const QQuickItem& screen) {
        const auto* toast = ShownBelow<ToolTipSimple>(*Overlay).front();
        const QRectF place = toast->mapRectToScene(toast->boundingRect());
        return !Window.contentItem()->boundingRect().contains(place) ||
               std::ranges::any_of(ShownBelow<Pressable>(screen), [&](const Pressable* button) {
                   return button->height() < 400 && button->mapRectToScene(button->boundingRect()).intersects(place);
               });
    };
    const auto* scene = Overlay->parentItem();
    ToolTips().ShowInfoForKey("The fleet is on its way");
    EXPECT_FALSE(coversAny(*scene));
    // The screen changes under the toast.
    QQmlComponent look(&Engine);
    look.setData(
        "import QtQuick\nimport Zorna.Kit\n Column { y: 300; width: 390; Repeater { model: 10;"
        "TextButton { width: 390; text: 'On' } } }",
        {});
    const std::unique_ptr<QObject> buttons(look.create());
    auto* column = qobject_cast<QQuickItem*>(buttons.get());
    column->setParentItem(const_cast<QQuickItem*>(scene));
    EXPECT_TRUE(coversAny(*scene));
    Time.Advance(300ms);
    EXPECT_FALSE(coversAny(*scene));
    column->setParentItem(nullptr);

    Modals().Create<GenericYesNoModal>()->SetContentText("Recall the fleet?").Show();
    Time.Advance(300ms);
    EXPECT_FALSE(coversAny(*Modals().CurrentModal()));

    // A dialog says how it went and closes.
    Time.Advance(2s);
    column->setY(400);
    column->setParentItem(const_cast<QQuickItem*>(scene));
    ToolTips().ShowInfoForKey("The fleet is on its way");
    Modals().CurrentModal()->Close();
    Frames.RunFrame();
    Frames.RunFrame();
    EXPECT_FALSE(coversAny(*scene));
}

TEST_F(ToastsTest, CoverNoEmptyInput) {
    QQuickItem* input = Add("TextInput { y: 500; width: 390; height: 344 }");
    input->setParentItem(Overlay->parentItem());
    ToolTips().ShowInfoForKey("Give the preset a name");
    const auto* toast = ShownBelow<ToolTipSimple>(*Overlay).front();
    EXPECT_LT(toast->mapRectToScene(toast->boundingRect()).bottom(), 500);
}

TEST_F(ToastsTest, CoverWhatNobodyLooksForBeforeAPrice) {
    QQuickItem* screen = Add(R"(Rectangle {
        width: 390; height: 844; color: "black"
        Column {
            width: 390; anchors.bottom: parent.bottom
            Label { width: 390; text: "This takes a long time, and a lot of what grows on the other side of the moon." }
            Repeater { model: 20; Label { objectName: "price"; text: "381,400" } }
            TextButton { width: 390; text: "Build" }
        }
    })");
    screen->setParentItem(Overlay->parentItem());
    screen->stackBefore(Overlay);
    ToolTips().ShowInfoForKey("The fleet is on its way");
    const auto* toast = ShownBelow<ToolTipSimple>(*Overlay).front();
    const QRectF place = toast->mapRectToScene(toast->boundingRect());
    for (const auto* text : ShownBelow<LocalizedTextField>(*screen)) {
        EXPECT_TRUE(text->lineCount() > 1 || !text->mapRectToScene(text->boundingRect()).intersects(place))
            << text->text().toStdString();
    }
}

TEST_F(ToastsTest, WaitWhileNobodyCanSeeThem) {
    ToolTips().ShowInfoForKey("The fleet is on its way");
    ToolTips().ShowInfoForKey("Not enough deuterium");
    Overlay->setVisible(false);
    Time.Advance(10s);
    Overlay->setVisible(true);
    EXPECT_EQ(Toast(), "Not enough deuterium");
}

TEST_F(ToastsTest, AHintComesAFewTimesOnly) {
    for (int i = 0; i < 5; ++i) {
        ToolTips().ShowTutorialTip("Generic.Yes", 2);
        Seen.push_back(Toast());
        Time.Advance(2s);
    }
    EXPECT_THAT(Seen, ElementsAre("Yes", "Yes", "", "", ""));
}

}  // namespace
}  // namespace zorna
