#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/tests/Finger.h"
#include "ui/navigation/notices/maintenance/MaintenancePanel.h"
#include "ui/navigation/tests/Stage.h"

namespace zorna {
namespace {

using testing::Contains;
using testing::Not;
using namespace std::chrono_literals;

struct MaintenanceTest : Stage {
    void TapPlanet(int times) {
        for (int i = 0; i < times; ++i) {
            Panel->property("secretButton").value<Pressable*>()->Click();
            Time.Advance(200ms);
        }
    }
    Missile* Target() { return Panel->findChild<Missile*>(); }
    void LetFall(Milliseconds time) {
        for (; time > 0ms; time -= 20ms) {
            Time.Advance(20ms);
            Frames.RunFrame();
        }
    }

    QQuickItem* Panel = Add("import Zorna.Notices\nMaintenancePanelView { width: 390; height: 844 }");
};

TEST_F(MaintenanceTest, ABurstOfTapsOpensTheGame) {
    TapPlanet(4);
    Time.Advance(1s);
    TapPlanet(4);
    Time.Advance(1s);
    EXPECT_THAT(TextsInSight(), Contains("Leave the game"));
    TapPlanet(5);
    Time.Advance(1s);
    EXPECT_THAT(TextsInSight(), Not(Contains("Leave the game")));

    const TapRule rule(Window);
    Screen::AwaitFrame(Window);
    LetFall(1500ms);
    zorna::Tap(*Target());
    for (int saved = 1; saved < 3; ++saved) {
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        Target()->Click();
    }
    // Time in which the app draws no frames does not move the missile.
    Time.Advance(1h);
    LetFall(1min);
    EXPECT_EQ(Preferences.Get<std::int64_t>("MiniGame_Highscore"), 3);
    Click("Game over");
    EXPECT_THAT(TextsInSight(), Contains("Leave the game"));
}

}  // namespace
}  // namespace zorna
