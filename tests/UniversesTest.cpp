#include "account/session/AccountSettingsProvider.h"
#include "tests/ClientTest.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using practice::Disturbance;
using testing::Contains;
using testing::ElementsAre;
using namespace std::chrono_literals;

/// The lobby of a player who has signed in before.
struct UniversesTest : ClientTest {
    void EnterLobby() {
        Start();
        SignIn();
        ReturnToLobby();
    }
    void ReturnToLobby() {
        Open();
        AwaitScene(Scene::MainScene);
        AwaitText({"OverviewPanel.SelectUniverse"});
        Sent();
    }
};

TEST_F(UniversesTest, OnePressLeadsIntoTheLastUniverse) {
    EnterLobby();
    Screen::Draw(Client->Window(), "overview");
    Press({"OverviewPanel.SelectUniverse"});
    AwaitText({"AccountOverview.Header"});
}

}  // namespace
}  // namespace zorna
