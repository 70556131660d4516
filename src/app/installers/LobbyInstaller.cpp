#include <QQuickWindow>

#include "account/controllers/PromotionController.h"
#include "account/models/UserModel.h"
#include "account/screens/lobby/entrance/GameEntrance.h"
#include "account/screens/lobby/menu/LobbyUiSettings.h"
#include "account/screens/signin/form/EnteredForms.h"
#include "account/session/AccountSettingsProvider.h"
#include "account/signin/AuthenticationController.h"
#include "api/transport/Clients.h"
#include "app/bootstrap/MainSceneBootStrapper.h"
#include "app/installers/Installers.h"
#include "app/links/AccountCreationAction.h"
#include "app/links/ViewAction.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/LobbyPanels.h"
#include "core/storage/IPreferences.h"
#include "ui/navigation/control/MainScenePanelControl.h"
#include "ui/navigation/notices/handlers/GlobalHandlers.h"
#include "ui/navigation/notices/handlers/LimitHandlers.h"
#include "ui/navigation/notices/handlers/LobbyErrorHandler.h"
#include "ui/navigation/notices/handlers/LobbyReadingHandlers.h"
#include "ui/navigation/notices/handlers/MaintenanceHandler.h"
#include "ui/navigation/notices/handlers/SilentHandlers.h"
#include "ui/navigation/scenes/MainCanvas.h"
#include "ui/navigation/scenes/SceneContent.h"

namespace zorna {
namespace {

PanelList s_panels{{
    {PanelEnum::Welcome, "WelcomeView"},
    {PanelEnum::SignUp, "SignUpView"},
    {WendmarkSignIn_SignIn, "SignInView"},
    {WendmarkSignIn_DisableTwoFactorAuth, "DisableTwoFactorAuthView"},
    {WendmarkSignIn_PasswordRecoveryCode, "PasswordRecoveryCodeView"},
    {WendmarkSignIn_PasswordRecoveryEmail, "PasswordRecoveryEmailView"},
    {WendmarkSignIn_PasswordRecoveryNewPassword, "PasswordRecoveryNewPasswordView"},
    {WendmarkSignIn_PasswordRecoverySuccess, "PasswordRecoverySuccessView"},
    {WendmarkSignIn_TwoFactorAuth, "TwoFactorAuthView"},
    {WendmarkSignIn_DeviceSignIn, "DeviceSignInView"},
    {PanelEnum::Lobby_Overview, "LobbyOverviewView"},
    {Lobby_AccountOverview, "AccountOverviewView"},
    {Lobby_UniverseOverview, "UniverseOverviewView"},
    {Lobby_AccountSettings, "AccountSettingsView"},
    {Lobby_ChangePassword, "PasswordChangeView"},
    {Lobby_ChangePasswordCode, "PasswordChangeCodeView"},
    {Lobby_ChangePasswordNewPassword, "PasswordChangeNewPasswordView"},
    {Lobby_ChangePasswordSuccess, "PasswordChangeSuccessView"},
    {Lobby_UpgradeAccountEmail, "UpgradeAccountEmailView"},
    {Lobby_UpgradeAccountPassword, "UpgradeAccountPasswordView"},
    {Lobby_UpgradeAccountTwoFactor, "UpgradeAccountTwoFactorAuthView"},
    {Lobby_UpgradeAccountMerge, "UpgradeAccountMergeView"},
    {Lobby_UpgradeAccountSuccess, "UpgradeAccountSuccessView"},
    {Lobby_Settings_Overview, "SettingsOverviewView"},
    {Lobby_Settings_General, "SettingsSelectionView"},
    {Lobby_Settings_AccountDeletion, "AccountDeletionView"},
    {Game_Credits, "CreditsView"},
    {Game_Licences, "LicencesView"},
    {Game_Gdpr, "GdprView"},
    {Game_Rules, "RulesView"},
    {PanelEnum::General_Maintenance, "MaintenancePanelView"},
}};

/// Hides the system's bars on a phone. A window on a desktop stays one.
std::function<void(bool)> BarsOf(QQuickWindow& window) {
#ifdef Q_OS_ANDROID
    return [&window](bool isFullScreen) {
        window.setVisibility(isFullScreen ? QWindow::FullScreen : QWindow::AutomaticVisibility);
    };
#else
    (void)window;
    return {};
#endif
}

using LobbyHandlers = GlobalHandlers<LobbyClient, LobbyErrorHandler, PromotionsHandler, EndedSessionHandler,
    LobbyRefreshHandler, RateLimitedHandler, OutDatedAppHandler, MaintenanceHandler>;

/// What somebody has typed into forms is forgotten when another player signs in, or when nobody is signed in any more.
const auto kFormsOfOnePerson = [](const UserModel& user, AuthenticationController& authentication) {
    struct Kept {
        EnteredForms Forms;
        Lifetime Following;
    };
    const auto kept = std::make_shared<Kept>();
    user.UserId()
        .Subscribe([&forms = kept->Forms, &authentication](const auto&) {
            forms = {};
            authentication.Credentials = {};
        })
        .AddTo(kept->Following);
    return std::shared_ptr<EnteredForms>(kept, &kept->Forms);
};

}  // namespace

void InstallLobby(Container& services, QQuickItem& scene) {
    InstallScene(services, scene);
    InstallSignIn(services);
    services.Bind<EnteredForms>(kFormsOfOnePerson).NonLazy();
    BindFromScene<MainCanvas>(services, scene).As<ZornaCanvas>();
    BindFromScene<MainScenePanelControl>(services, scene).As<IPanelControl, INavigation>();
    services.BindInstance(s_panels);
    services.Bind<MainSceneBootStrapper>().As<ISceneBootstrapper>();
    services
        .Bind<AccountSettingsProvider>([](IPreferences& preferences, QQuickWindow& window) {
            return std::make_shared<AccountSettingsProvider>(preferences, BarsOf(window));
        })
        .NonLazy();
    services.Bind<LobbyUiSettings>().As<IUiSettings>();
    services.Bind<PromotionController>();
    services.Bind<GameEntrance>();
    services.Bind<AccountCreationAction>();
    services.Bind<LinkActions>([](ViewAction& view, AccountCreationAction& createAccount) {
        return std::make_shared<LinkActions>(LinkActions{{&view, &createAccount}});
    });
    services.Bind<LobbyFailure>().As<IRetryOffer>();
    services.Bind<LobbyHandlers>().NonLazy(kWhenAllIsThere);
}

}  // namespace zorna
