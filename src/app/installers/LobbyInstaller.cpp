#include "account/controllers/UserController.h"
#include "account/lobby/VadApiServiceProvider.h"
#include "account/session/ISessionTokenProvider.h"
#include "api/interceptors/GameSession.h"
#include "app/bootstrap/MainSceneBootStrapper.h"
#include "app/connections/ModalQuestions.h"
#include "app/connections/PanelNavigation.h"
#include "app/installers/Installers.h"
#include "core/signals/SignalBus.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/CancellationTokenFactory.h"
#include "shell/connectivity/NetworkProvider.h"
#include "ui/navigation/control/MainScenePanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/scenes/MainCanvas.h"
#include "ui/navigation/scenes/MainCanvasController.h"
#include "ui/navigation/scenes/SceneContent.h"
#include "ui/navigation/scenes/SceneFader.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

PanelList s_panels{{
    {PanelEnum::Welcome, "FirstPanelView"},
    {PanelEnum::Lobby_Overview, "FirstPanelView"},
}};

}  // namespace

void InstallLobby(Container& services, QQuickItem& scene) {
    InstallRemoteImages(services);
    BindFromScene<SceneFader>(services, scene).As<ISceneFader>();
    services.Bind<CancellationTokenFactory>().As<ICancellationTokenFactory>().NonLazy();
    services.Bind<UserController>();
    services.Bind<NetworkProvider>().As<INetworkProvider>().NonLazy();
    BindFromScene<MainCanvas>(services, scene).As<ZornaCanvas>();
    services.Bind<ModalFactory>().As<IModals>();
    services.Bind<ModalQuestions>().As<IQuestions>();
    services.Bind<ToolTipController>();
    BindFromScene<MainScenePanelControl>(services, scene).As<IPanelControl>();
    services.BindInstance(s_panels);
    services.Bind<PanelConfiguration>();
    services.Bind<PanelNavigation>().As<INavigation>();
    services.Bind<GameManager>().NonLazy();
    services.Bind<MainCanvasController>();
    services.Bind<MainSceneBootStrapper>().As<ISceneBootstrapper>();
}

}  // namespace zorna
