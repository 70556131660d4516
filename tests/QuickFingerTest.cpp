#include "tests/ClientTest.h"
#include "tests/QuickFinger.h"
#include "ui/navigation/panels/PanelConfig.h"

namespace zorna {
namespace {

struct QuickFingerTest : ClientTest {};

TEST_F(QuickFingerTest, DoesWhatTheFirstTapAskedFor) {
    OpenInStillTime();
    QuickFinger finger(*this, Time);
    finger.Enter();
    for (const PanelConfig& panel : Get<PanelList>().Panels) {
        finger.Try(panel.Type, {});
    }
    EXPECT_GT(finger.Tapped(), Get<PanelList>().Panels.size());
    EXPECT_THAT(finger.Complaints(), testing::IsEmpty());
}

}  // namespace
}  // namespace zorna
