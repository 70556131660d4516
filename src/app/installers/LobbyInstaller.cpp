#include <QQuickWindow>

#include "account/controllers/PromotionController.h"
#include "account/models/UserModel.h"
#include "account/screens/lobby/entrance/GameEntrance.h"
#include "account/screens/lobby/menu/LobbyUiSettings.h"
#include "account/screens/signin/form/EnteredForms.h"
#include "account/session/AccountSettingsProvider.h"
#include "account/session/DeviceIdProvider.h"
#include "account/session/SessionTokenProvider.h"
#include "account/signin/AuthenticationController.h"
#include "api/transport/Clients.h"
#include "app/bootstrap/MainSceneBootStrapper.h"
#include "app/installers/Installers.h"
#include "app/links/AccountCreationAction.h"
#include "app/links/ViewAction.h"
#include "core/enums/PanelEnum.h"
#include "core/logging/ILogger.h"
#include "core/storage/IPreferences.h"
#include "ui/navigation/control/MainScenePanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"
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
    {PanelEnum::WendmarkSignIn_SignIn, "SignInView"},
    {PanelEnum::WendmarkSignIn_DisableTwoFactorAuth, "DisableTwoFactorAuthView"},
    {PanelEnum::WendmarkSignIn_PasswordRecoveryCode, "PasswordRecoveryCodeView"},
    {PanelEnum::WendmarkSignIn_PasswordRecoveryEmail, "PasswordRecoveryEmailView"},
    {PanelEnum::WendmarkSignIn_PasswordRecoveryNewPassword, "PasswordRecoveryNewPasswordView"},
    {PanelEnum::WendmarkSignIn_PasswordRecoverySuccess, "PasswordRecoverySuccessView"},
    {PanelEnum::WendmarkSignIn_TwoFactorAuth, "TwoFactorAuthView"},
    {PanelEnum::WendmarkSignIn_DeviceSignIn, "DeviceSignInView"},
    {PanelEnum::Lobby_Overview, "LobbyOverviewView"},
    {PanelEnum::Lobby_AccountOverview, "AccountOverviewView"},
    {PanelEnum::Lobby_UniverseOverview, "UniverseOverviewView"},
    {PanelEnum::Lobby_AccountSettings, "AccountSettingsView"},
    {PanelEnum::Lobby_ChangePassword, "PasswordChangeView"},
    {PanelEnum::Lobby_ChangePasswordCode, "PasswordChangeCodeView"},
    {PanelEnum::Lobby_ChangePasswordNewPassword, "PasswordChangeNewPasswordView"},
    {PanelEnum::Lobby_ChangePasswordSuccess, "PasswordChangeSuccessView"},
    {PanelEnum::Lobby_UpgradeAccountEmail, "UpgradeAccountEmailView"},
    {PanelEnum::Lobby_UpgradeAccountPassword, "UpgradeAccountPasswordView"},
    {PanelEnum::Lobby_UpgradeAccountTwoFactor, "UpgradeAccountTwoFactorAuthView"},
    {PanelEnum::Lobby_UpgradeAccountMerge, "UpgradeAccountMergeView"},
    {PanelEnum::Lobby_UpgradeAccountSuccess, "UpgradeAccountSuccessView"},
    {PanelEnum::Lobby_Settings_Overview, "SettingsOverviewView"},
    {PanelEnum::Lobby_Settings_General, "SettingsSelectionView"},
    {PanelEnum::Lobby_Settings_AccountDeletion, "AccountDeletionView"},
    {PanelEnum::Game_Credits, "CreditsView"},
    {PanelEnum::Game_Licences, "LicencesView"},
    {PanelEnum::Game_Gdpr, "GdprView"},
    {PanelEnum::Game_Rules, "RulesView"},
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

/// What somebody has typed is gone when another one signs in, or nobody is.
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
    services.Bind<LobbyFailure>();
    services.Bind<LobbyHandlers>().NonLazy(kWhenAllIsThere);
}

}  // namespace zorna
