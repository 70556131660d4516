#include "api/staticdata/records/Technology.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/time/FrameLoop.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/rewards/BlingBlingEffect.h"
#include "ui/rewards/BlingBlingFactory.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

struct RewardsTest : KitTest {
    RewardsTest() {
        Services.BindInstance(Factory);
        Show(R"(import Zorna.Rewards
            Item {
                width: 390; height: 844
                Item { objectName: "reward"; x: 150; y: 600; width: 60; height: 60 }
                ResourceAttractor { objectName: "second"; type: "metal" }
                ResourceAttractor { objectName: "first"; type: "metal" }
                TechnologyAttractor { objectName: "ships"; type: "ship" }
            })");
        for (const char* name : {"first", "second", "ships"}) {
            QObject::connect(
                &Find<RewardAttractor>(name), &RewardAttractor::arrived, [this, name] { ++Arrivals[name]; });
        }
    }
    QQuickItem& Reward() { return Find<QQuickItem>("reward"); }
    std::map<std::string, int> Await() {
        for (int i = 0; i < 30; ++i) {
            Animations.Run(100ms);
        }
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        EXPECT_EQ(Reward().findChild<BlingBlingEffect*>(), nullptr);
        return std::exchange(Arrivals, {});
    }

    FrameLoop Frames;
    std::map<std::string, int> Arrivals;
    BlingBlingFactory Factory;
};

using Counts = std::map<std::string, int>;

TEST_F(RewardsTest, FlyToTheFirstPlaceInSightThatShowsTheirKind) {
    Factory.Show(Reward(), ResourceType::Metal, Size::Unknown);
    EXPECT_EQ(Await(), (Counts{{"first", 10}}));
    Find<QQuickItem>("first").setVisible(false);
    Factory.Show(Reward(), ResourceType::Metal, Size::Small, "Shop");
    EXPECT_EQ(Await(), (Counts{{"second", 12}}));
    Factory.Show(Reward(), ResourceType::Crystal, Size::Large);
    EXPECT_EQ(Reward().findChild<BlingBlingEffect*>(), nullptr);
}

TEST_F(RewardsTest, TechnologiesFlyOnceTheScreenStands) {
    Static::Technology ship;
    ship.BuildType.BuildTypes = BuildTypes::Ship;
    Factory.Show(Reward(), ship, Size::Large);
    EXPECT_EQ(Await(), Counts());
    Frames.RunFrame();
    Frames.RunFrame();
    Factory.Show(Reward(), ship, Size::Large);
    EXPECT_EQ(Await(), (Counts{{"ships", 8}}));
}

}  // namespace
}  // namespace zorna
