#include "tests/ClientTest.h"
#include "tests/QuickFinger.h"
#include "ui/navigation/panels/PanelConfig.h"

namespace zorna {
namespace {

/// Tries a part of the screens in each case, so that they run side by side.
struct QuickFingerTest : ClientTest, testing::WithParamInterface<std::size_t> {
    static constexpr std::size_t kParts = 6;
};

TEST_P(QuickFingerTest, DoesWhatTheFirstTapAskedFor) {
    OpenInStillTime();
    QuickFinger finger(*this, Time);
    finger.Enter();
    // A button may lead out of the game.
    const auto panels = Get<PanelList>().Panels;
    for (std::size_t screen = GetParam(); screen < panels.size(); screen += kParts) {
        finger.Try(panels[screen].Type, {.Depth = 2});
    }
    EXPECT_GT(finger.Tapped(), panels.size() / kParts);
    EXPECT_THAT(finger.Complaints(), testing::IsEmpty());
}

INSTANTIATE_TEST_SUITE_P(Screens, QuickFingerTest, testing::Range(std::size_t{0}, QuickFingerTest::kParts));

}  // namespace
}  // namespace zorna
