#include <QQuickWindow>

#include "account/session/AccountSettingsProvider.h"
#include "account/session/DeviceIdProvider.h"
#include "account/session/SessionTokenProvider.h"
#include "api/transport/Clients.h"
#include "app/bootstrap/MainSceneBootStrapper.h"
#include "app/installers/Installers.h"
#include "core/logging/ILogger.h"
#include "core/storage/IPreferences.h"
#include "ui/navigation/control/MainScenePanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/notices/handlers/GlobalHandlers.h"
#include "ui/navigation/notices/handlers/LimitHandlers.h"
#include "ui/navigation/notices/handlers/MaintenanceHandler.h"
#include "ui/navigation/notices/handlers/SignOutHandlers.h"
#include "ui/navigation/scenes/MainCanvas.h"
#include "ui/navigation/scenes/SceneContent.h"

namespace zorna {
namespace {

PanelList s_panels{{
    {PanelEnum::Welcome, "FirstPanelView"},
    {PanelEnum::Lobby_Overview, "FirstPanelView"},
    {PanelEnum::General_Maintenance, "MaintenancePanelView"},
}};

using LobbyHandlers =
    GlobalHandlers<LobbyClient, DefaultErrorHandler, RateLimitedHandler, OutDatedAppHandler, MaintenanceHandler>;

}  // namespace

void InstallLobby(Container& services, QQuickItem& scene) {
    InstallScene(services, scene);
    InstallSignIn(services);
    BindFromScene<MainCanvas>(services, scene).As<ZornaCanvas>();
    BindFromScene<MainScenePanelControl>(services, scene).As<IPanelControl, INavigation>();
    services.BindInstance(s_panels);
    services.Bind<MainSceneBootStrapper>().As<ISceneBootstrapper>();
    services
        .Bind<AccountSettingsProvider>([](IPreferences& preferences, QQuickWindow& window) {
            return std::make_shared<AccountSettingsProvider>(preferences, [&window](bool isFullScreen) {
                window.setVisibility(isFullScreen ? QWindow::FullScreen : QWindow::AutomaticVisibility);
            });
        })
        .NonLazy();
    services.Bind<LobbyHandlers>().NonLazy(kWhenAllIsThere);
}

}  // namespace zorna
