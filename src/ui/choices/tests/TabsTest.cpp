#include <QtQuick/private/qquickwindow_p.h>

#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/choices/tabs/TabView.h"
#include "ui/kit/tests/KitTest.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;

struct TabsTest : KitTest {
    void RunFrames(int count) {
        for (int i = 0; i < count; ++i) {
            Time.Advance(16ms);
            Frames.RunFrame();
            QQuickWindowPrivate::get(&Window)->polishItems();
        }
    }
    /// Whether all of a tab stands in its row's view.
    bool IsInSight(const TabBase& tab) const {
        const QRectF view = Tabs.TabScrollView().boundingRect();
        return view.contains(tab.mapRectToItem(&Tabs.TabScrollView(), tab.boundingRect()));
    }

    ManualClock Time;
    FrameLoop Frames;
    TabView& Tabs = static_cast<TabView&>(Show("import Zorna.Choices\nTabView { width: 358 }"));
};

TEST_F(TabsTest, TheNinthOfTenGlidesIntoSightWithItsUnreadCount) {
    std::int64_t clicked = 0;
    for (int id = 1; id <= 10; ++id) {
        TabDynamic& tab = Tabs.Create({id, "General.Reason", {std::int64_t(id)}, id == 9, 150});
        tab.OnTabClicked().Subscribe([&](std::int64_t clickedId) { clicked = clickedId; }).AddTo(Ends);
    }
    Tabs.SetTabsInteractable(false);
    RunFrames(2);
    const TabBase& ninth = *Tabs.Tabs().at(8);
    EXPECT_FALSE(IsInSight(ninth));
    Tabs.Select(9);
    RunFrames(6);
    EXPECT_FALSE(IsInSight(ninth));
    RunFrames(20);
    EXPECT_TRUE(IsInSight(ninth));
    EXPECT_EQ(Tabs.CurrentTab(), &ninth);
    EXPECT_EQ(ninth.findChild<UnreadBadge*>()->findChild<LocalizedTextField*>()->Text(), "99+");
    EXPECT_FALSE(Tabs.Tabs().front()->findChild<UnreadBadge*>()->isVisible());
    Touch(ninth);
    EXPECT_EQ(clicked, 9);
    // The tab stays in sight when the screen is turned, and turned back.
    for (const double width : {1500, 358}) {
        Tabs.setWidth(width);
        RunFrames(30);
        EXPECT_TRUE(IsInSight(ninth)) << width;
    }

    Tabs.Select(11);
    EXPECT_EQ(Tabs.CurrentTab(), nullptr);
    EXPECT_FALSE(ninth.IsCurrent());
    Tabs.Clear();
    EXPECT_TRUE(Tabs.Tabs().empty());
}

TEST_F(TabsTest, PlacedTabsCanBeLocked) {
    auto& view = static_cast<TabView&>(Show(R"(import Zorna.Choices
        TabView {
            y: 100
            Tab { tabId: 1; textKey: "ResourceType.Metal" }
            Tab { tabId: 2; textKey: "ResourceType.Crystal" }
        })"));
    std::vector<std::int64_t> clicked;
    for (TabBase* tab : view.Tabs()) {
        tab->OnTabClicked().Subscribe([&](std::int64_t id) { clicked.push_back(id); }).AddTo(Ends);
    }
    Touch(*view.Tabs().at(1));
    view.SetTabsInteractable(false);
    Touch(*view.Tabs().at(0));
    EXPECT_THAT(clicked, ElementsAre(2));
    view.Tabs().at(1)->setProperty("current", true);
    EXPECT_EQ(view.CurrentTab(), view.Tabs().at(1));
}

}  // namespace
}  // namespace zorna
