#include <QQmlEngine>
#include <QQuickItem>

#include "tests/ClientTest.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"

namespace zorna {
namespace {

struct EveryScreenTest : ClientTest {
    /// Opens every screen of the scene that is up. Each has to load, and without a complaint of its look.
    void OpenAll() {
        std::vector<std::string> complaints;
        QQmlEngine& engine = *qmlEngine(Client->Window().contentItem()->childItems().constLast());
        const auto listening = QObject::connect(&engine, &QQmlEngine::warnings, [&](const QList<QQmlError>& warnings) {
            for (const QQmlError& warning : warnings) {
                complaints.push_back(warning.toString().toStdString());
            }
        });
        for (const PanelConfig& panel : Get<PanelList>().Panels) {
            EXPECT_NE(Get<PanelConfiguration>().GetRegisteredPanel(panel.Type), nullptr) << panel.View;
            Get<IPanelControl>().GoTo(panel.Type);
            QCoreApplication::processEvents();
        }
        QObject::disconnect(listening);
        EXPECT_THAT(complaints, testing::IsEmpty());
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
