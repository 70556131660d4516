#include "tests/ClientTest.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"

namespace zorna {
namespace {

struct EveryScreenTest : ClientTest {
    /// Opens every screen of the scene that is up. Each has to load.
    void OpenAll() {
        for (const PanelConfig& panel : Get<PanelList>().Panels) {
            EXPECT_NE(Get<PanelConfiguration>().GetRegisteredPanel(panel.Type), nullptr) << panel.View;
            Get<IPanelControl>().GoTo(panel.Type);
            QCoreApplication::processEvents();
        }
    }
};

TEST_F(EveryScreenTest, Opens) {
    Start();
    SignIn();
    OpenAll();
    Play();
    AwaitGame();
    OpenAll();
}

}  // namespace
}  // namespace zorna
