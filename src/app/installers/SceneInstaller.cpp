#include "account/controllers/UserController.h"
#include "account/screens/support/SupportController.h"
#include "account/signin/AuthenticationController.h"
#include "app/connections/ModalQuestions.h"
#include "app/installers/Installers.h"
#include "app/links/DeepLinkExecutor.h"
#include "app/links/ViewAction.h"
#include "core/time/CancellationTokenFactory.h"
#include "shell/connectivity/NetworkProvider.h"
#include "shell/dialogs/INavigation.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/modals/Greetings.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/notices/connection/OfflineNotice.h"
#include "ui/navigation/scenes/MainCanvasController.h"
#include "ui/navigation/scenes/SceneContent.h"
#include "ui/navigation/scenes/SceneFader.h"
#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

void InstallScene(Container& services, QQuickItem& scene) {
    InstallRemoteImages(services);
    BindFromScene<SceneFader>(services, scene).As<ISceneFader>();
    services.Bind<CancellationTokenFactory>().As<ICancellationTokenFactory>().NonLazy();
    services.Bind<UserController>();
    services.Bind<AuthenticationController>();
    services.Bind<OfflineNotice>().As<IOfflineNotice>();
    services.Bind<NetworkProvider>().As<INetworkProvider>().NonLazy();
    services.Bind<ModalFactory>().As<IModals>();
    services.Bind<Greetings>();
    services.Bind<ModalQuestions>().As<IQuestions>();
    services.Bind<ToolTipController>();
    services.Bind<ToldOperations>();
    services.Bind<SupportController>();
    services.Bind<PanelConfiguration>();
    services.Bind<GameManager>().NonLazy();
    services.Bind<MainCanvasController>();
    services.Bind<ViewAction>();
    services.Bind<DeepLinkExecutor>().NonLazy(kWhenAllIsThere);
}

void EndScene(Container& services) { services.Get<CancellationTokenFactory>().Dispose(); }

}  // namespace zorna
