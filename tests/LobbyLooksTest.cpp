#include <QQmlEngine>
#include <QQuickWindow>
#include <algorithm>

#include "account/screens/lobby/universes/MyUniverseListEntry.h"
#include "account/session/AccountSettingsProvider.h"
#include "core/enums/App.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/panels/LobbyPanels.h"
#include "core/storage/IPreferences.h"
#include "practice/game/Newcomers.h"
#include "tests/ClientTest.h"
#include "tests/ScreenFit.h"
#include "ui/choices/dropdowns/LocalizedDropdown.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/drawer/Drawer.h"
#include "ui/navigation/headers/LobbyHeader.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"
#include "ui/paging/PageLoader.h"

namespace zorna {
namespace {

struct Device {
    const char* Name;
    QSize Size;
    const char* Language;
    double TextScale = 1;
};
constexpr std::array kDevices{Device{"small-en", {320, 568}, "en-GB"}, Device{"small-de", {320, 568}, "de-DE"},
    Device{"usual-en", {390, 844}, "en-GB"}, Device{"usual-de", {390, 844}, "de-DE"},
    Device{"large-en", {820, 1180}, "en-GB"}, Device{"large-de", {820, 1180}, "de-DE"},
    Device{"low-en", {844, 390}, "en-GB", 1.3}, Device{"wide-de", {1024, 768}, "de-DE"},
    Device{"text-de", {320, 568}, "de-DE", 1.3}};

void FillLobby(practice::World& world) {
    auto& lobby = world.Lobby;
    lobby.Servers.push_back({"draco", "Draco", "en-GB", 3, 2210, 6, true, true, "swift"});
    lobby.Servers.push_back({"lyra", "Lyra", "fr-FR", 120, 640, 1});
    lobby.Servers.push_back({"andromeda", "Andromeda, the northern reach", "de-DE", 1800, 31, 1});
    auto& accounts = lobby.FindByEmail("nova@example.org")->Accounts;
    world.Player.Record["vacationModeUntil"] = 2093256000;
    const std::int64_t player = SettleNewcomer(world.Universes.At("lyra"), "Nova of the Seven Stars");
    accounts.push_back({lobby.NewId(), "lyra", player, {}, "2036-05-01T12:00:00Z"});
}

/// Every screen of the lobby on every device. ZORNA_PICTURES keeps what they look like.
struct LobbyLooksTest : ClientTest, testing::WithParamInterface<Device> {
    void Return() {
        Open();
        AwaitScene(Scene::MainScene);
        Client->Window().showNormal();
        Client->Window().resize(GetParam().Size);
        Screen::StandStill(*qmlEngine(Client->Window().contentItem()->childItems().constFirst()), GetParam().TextScale);
    }
    void Draw(const std::string& name) { Draw(name, *Client->Window().contentItem()); }
    void Draw(const std::string& name, const QQuickItem& part) {
        SCOPED_TRACE(name);
        Screen::Draw(Client->Window(), name + "-" + GetParam().Name);
        EXPECT_THAT(FindWhatDoesNotFit(part), testing::IsEmpty());
    }
    void Show(PanelEnum panel, const std::string& name) {
        Get<IPanelControl>().GoTo(panel);
        Draw(name);
    }
};

TEST_P(LobbyLooksTest, EveryScreenFits) {
    Server.Visit(FillLobby);
    Start();
    Get<IPreferences>().Set("DisplayLanguage", std::string(GetParam().Language));
    Get<AccountSettingsProvider>().SetJoinUniverseConfirmationEnabled(true);
    SignIn();
    Return();
    AwaitText({"OverviewPanel.SelectUniverse"});
    Await("the news", [this] {
        const auto pages =
            TransformExtensions::GetComponentsInRealChildren<PageLoader>(*Client->Window().contentItem(), true);
        return std::ranges::any_of(pages, [](const PageLoader* loader) { return loader->PageCount() > 0; });
    });
    Draw("overview");
    Find<LobbyHeader>().LeftOptionButton()->Click();
    Draw("menu", Find<Drawer>());
    Get<IPanelControl>().GoBack();
    Show(Lobby_AccountOverview, "accounts");
    Press({"BannedButton.AccountBanned"});
    Draw("banned");
    Get<IPanelControl>().GoBack();
    Show(Lobby_UniverseOverview, "universes");
    Find<LocalizedDropdown>().OpenList();
    Draw("filter");
    Find<LocalizedDropdown>().CloseList();
    Find<MyUniverseListEntry>().OnServerClicked();
    Draw("confirmation");
    Get<IPanelControl>().GoBack();
    Show(Game_Credits, "credits");
    Show(Game_Licences, "licences");
    Show(Game_Gdpr, "gdpr");
    Show(Game_Rules, "rules");
    AwaitText({"LOCA_HEADER_RULES"});

    Server.Visit([](practice::World& world) { world.Lobby.Promotions = practice::Json::array(); });
    Return();
    AwaitText({"OverviewPanel.SelectUniverse"});
    Draw("quiet");
    Server.Disturb({.Path = "user/me/accounts", .Status = 404});
    Return();
    AwaitText({"OverviewPanel.NoAccess.Title"});
    Draw("blocked");
}

TEST_P(LobbyLooksTest, EveryWayInFits) {
    Start();
    Get<IPreferences>().Set("DisplayLanguage", std::string(GetParam().Language));
    Return();
    AwaitText({"WelcomePanel.Headline"});
    Draw("welcome");
    Server.Disturb({.Path = "sessions", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    Press({"SignInOptions.PlayNow"});
    AwaitText({"SERVICE_ERROR"});
    Draw("welcome-refused");
    for (const auto& [panel, name] : std::initializer_list<std::pair<PanelEnum, std::string>>{
             {PanelEnum::SignUp, "sign-up"},
             {WendmarkSignIn_SignIn, "sign-in"},
             {WendmarkSignIn_TwoFactorAuth, "second-factor"},
             {WendmarkSignIn_DisableTwoFactorAuth, "remove-second-factor"},
             {WendmarkSignIn_DeviceSignIn, "device"},
             {WendmarkSignIn_PasswordRecoveryEmail, "recovery-email"},
             {WendmarkSignIn_PasswordRecoveryCode, "recovery-code"},
             {WendmarkSignIn_PasswordRecoveryNewPassword, "recovery-password"},
             {WendmarkSignIn_PasswordRecoverySuccess, "recovery-done"},
         }) {
        Show(panel, name);
        for (auto* input : ShownBelow<PlainInput>(*Client->Window().contentItem())) {
            input->SetError("General.InvalidPassword");
        }
        Draw(name + "-refused");
    }
}

INSTANTIATE_TEST_SUITE_P(Devices, LobbyLooksTest, testing::ValuesIn(kDevices),
    [](const auto& device) { return "Device" + std::to_string(device.index); });

}  // namespace
}  // namespace zorna
