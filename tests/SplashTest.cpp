#include <QQuickWindow>

#include "core/enums/PanelEnum.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "tests/ClientTest.h"
#include "ui/images/space/SpaceBackground.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using practice::kContentFilePath;

struct SplashTest : ClientTest {
    void Draw(const std::string& name) {
        for (const QSize size : {QSize(320, 568), QSize(820, 1180), QSize(390, 844)}) {
            Client->Window().resize(size);
            Screen::Draw(Client->Window(), name + "-" + std::to_string(size.width()));
        }
    }
};

TEST_F(SplashTest, AKilledDownloadIsTriedAgainAndLeadsToTheFirstPanel) {
    Server.Visit([](practice::World& world) {
        world.Content.Files = practice::SectorCharts();
        world.Content.Files["words/en-GB.txt"] = "WelcomePanel.Explanation = Fresh from the server\n";
    });
    const std::string files(kContentFilePath);
    Server.Disturb({.Path = files, .Times = 12});
    const int held = Server.Disturb({.Path = files, .Times = 4, .Hold = true});
    const int killed = Server.Disturb({.Path = files, .Times = 99, .Cut = true});
    Open();
    AwaitText({"50%"});
    EXPECT_TRUE(Sees({"Splash.Updating"}));
    Await("the stars", [&] {
        const auto spaces = ShownBelow<SpaceBackground>(*Client->Window().contentItem());
        return !spaces.empty() && spaces.front()->opacity() == 1;
    });
    Draw("splash");
    Server.Release(held);
    AwaitText({"Generic.Retry"});
    Draw("failure");

    Server.Release(killed);
    Press({"Generic.Retry"});
    AwaitText({"WelcomePanel.Headline"});
    EXPECT_TRUE(Screen::IsInSight(Client->Window(), "Fresh from the server"));
    Draw("lobby");
}

TEST_F(SplashTest, SigningOutLeadsToTheFirstPanelWhateverTheLobbySays) {
    Start();
    auto& panels = Get<IPanelControl>();
    panels.GoTo(PanelEnum::Lobby_Overview);
    Server.Stop();
    Get<SignalBus>().Fire(SignOutRequestedSignal());
    const auto isWelcomed = [&] { return panels.CurrentSubPanelType().Value().Contains(PanelEnum::Welcome); };
    Await("the first panel", isWelcomed);
    panels.GoBack();
    EXPECT_TRUE(isWelcomed()) << "there is no way back into the account";
}

}  // namespace
}  // namespace zorna
