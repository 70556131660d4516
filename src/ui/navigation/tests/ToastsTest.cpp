#include <QtGui/private/qguiapplication_p.h>
#include <QtGui/qpa/qplatformaccessibility.h>
#include <QtGui/qpa/qplatformintegration.h>

#include <QAccessible>

#include "ui/navigation/modals/OverlayContentRoot.h"
#include "ui/navigation/modals/SelectionModal.h"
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

#if QT_VERSION >= QT_VERSION_CHECK(6, 8, 0)
TEST_F(ToastsTest, ScreenReadersSayThemToTheEnd) {
    static std::vector<std::string> said;
    QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(true);
    const auto before = QAccessible::installUpdateHandler([](QAccessibleEvent* event) {
        if (event->type() == QAccessible::Announcement) {
            said.push_back(static_cast<QAccessibleAnnouncementEvent*>(event)->message().toStdString());
        }
    });
    ToolTips().ShowErrorForKey("Not enough deuterium");
    EXPECT_THAT(said, ElementsAre("Not enough deuterium"));
    Time.Advance(2s);
    ToolTips().ShowInfoForKey("The life on this planet has changed");
    EXPECT_EQ(said.size(), 1) << "the reader first tells where it stands";
    Time.Advance(1s);
    QAccessible::installUpdateHandler(before);
    EXPECT_EQ(said.back(), "The life on this planet has changed");
}
#endif

TEST_F(ToastsTest, CoverNothingButTheTitle) {
    Screen::StandStill(Engine, 1);
    std::vector<SelectionValue> players;
    for (int i = 0; i < 20; ++i) {
        players.emplace_back(i, "Commander " + std::to_string(i));
    }
    for (const QSize size : {QSize(320, 568), QSize(390, 844), QSize(844, 390), QSize(1024, 768)}) {
        SCOPED_TRACE(size.width());
        Window.resize(size);
        auto* dialog = Modals().Create<SelectionModal>();
        dialog->SetHeader("New leader").SetConfirmButtonText("Save").SetOptions(players).Show();
        ToolTips().ShowInfoForKey("Somebody else has just been chosen, so nothing has changed");
        Screen::Draw(Window, "toast-dialog-" + std::to_string(size.width()));
        const auto* toast = ShownBelow<ToolTipSimple>(*Overlay).front();
        const QRectF place = toast->mapRectToScene(toast->boundingRect());
        EXPECT_TRUE(Window.contentItem()->boundingRect().contains(place));
        for (const auto* text : ShownBelow<LocalizedTextField>(*dialog)) {
            EXPECT_TRUE(text->text() == "New leader" || !text->mapRectToScene(text->boundingRect()).intersects(place))
                << text->text().toStdString();
        }
        for (const auto* button : ShownBelow<Pressable>(*dialog)) {
            const bool isBackground = button->size() == Window.contentItem()->size();
            EXPECT_TRUE(isBackground || !button->mapRectToScene(button->boundingRect()).intersects(place));
        }
        dialog->Close();
        Time.Advance(3s);
    }
}

TEST_F(ToastsTest, StayBesideADialogThatComesAfterThem) {
    Window.resize(390, 500);
    Screen::StandStill(Engine, 1);
    ToolTips().ShowInfoForKey("The fleet is on its way");
    const auto* toast = ShownBelow<ToolTipSimple>(*Overlay).front();
    const QPointF place = toast->position();
    auto* dialog = Modals().Create<SelectionModal>();
    dialog->SetHeader("New leader").SetOptions(std::vector(20, SelectionValue(1, "Commander"))).Show();
    Screen::Draw(Window, "toast-late-dialog");
    EXPECT_NE(toast->position(), place);
    dialog->Close();
    EXPECT_EQ(toast->position(), place);

    ToolTips().TakeBack({"The fleet is on its way"});
    EXPECT_EQ(Toast(), "");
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
