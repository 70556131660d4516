#include "account/controllers/UserController.h"
#include "api/staticdata/StaticEndpointController.h"
#include "api/transport/Clients.h"
#include "app/background/GameSceneBackgroundTaskScheduler.h"
#include "app/background/Witness.h"
#include "app/bootstrap/GameSceneBootStrapper.h"
#include "app/connections/GameExit.h"
#include "app/connections/GameNews.h"
#include "app/connections/GamePlayer.h"
#include "app/features/Features.h"
#include "app/installers/Installers.h"
#include "app/links/AccountCreationFromGame.h"
#include "app/links/ViewAction.h"
#include "introduction/controllers/TutorialController.h"
#include "planet/controllers/PlanetController.h"
#include "player/controllers/PlayerController.h"
#include "shell/dialogs/INavigation.h"
#include "shell/scenes/SceneManager.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/notices/handlers/GameSessionHandlers.h"
#include "ui/navigation/notices/handlers/GlobalHandlers.h"
#include "ui/navigation/notices/handlers/InvalidSecurityTokenHandler.h"
#include "ui/navigation/notices/handlers/LimitHandlers.h"
#include "ui/navigation/notices/handlers/SignOutHandlers.h"
#include "ui/navigation/notices/handlers/SilentHandlers.h"
#include "ui/navigation/notices/handlers/VacationModeHandler.h"
#include "ui/navigation/notices/suggestions/GenericModalManager.h"
#include "ui/navigation/scenes/GameCanvas.h"
#include "ui/navigation/scenes/SceneContent.h"
#include "ui/rewards/BlingBlingFactory.h"

namespace zorna {
namespace {

/// The handlers of the game's failures, in the order in which they are asked: the general ones stand behind those that
/// know a failure better.
using GameHandlers =
    GlobalHandlers<GameClient, DefaultErrorHandler, RateLimitedHandler, OutDatedAppHandler, NoGameAccountHandler,
        InvalidSessionHandler, InvalidJwtHandler, ServerAccessDeniedHandler, InvalidSecurityTokenHandler,
        ClientConnectionIssueHandler, VacationModeHandler, InternalServerErrorHandler, RefreshHandler>;
/// Payments go through the lobby's client, also from the game.
using PaymentHandlers = GlobalHandlers<LobbyClient, void, NotImplementedPaymentErrorHandler>;

}  // namespace

void InstallGame(Container& services, QQuickItem& scene) {
    InstallScene(services, scene);
    InstallGameServer(services);
    InstallFeatures(services);
    BindFromScene<GameCanvas>(services, scene).As<ZornaCanvas>();
    BindFromScene<GameScenePanelControl>(services, scene).As<IPanelControl, INavigation>();
    services.Bind<GameNews>().As<IGameNews>();
    services.Bind<GameExit>().NonLazy();
    services.Bind<AccountCreationFromGame>();
    services.Bind<LinkActions>([](ViewAction& view, AccountCreationFromGame& createAccount) {
        return std::make_shared<LinkActions>(LinkActions{{&view, &createAccount}});
    });
    services.Bind<BlingBlingFactory>();
    services.Bind<GenericModalManager>();
    services.Bind<GamePlayer>().As<IGamePlayer>();
    services.Bind<GameHandlers>().NonLazy(kWhenAllIsThere);
    services.Bind<PaymentHandlers>().NonLazy(kWhenAllIsThere);
    services.Bind<GameSceneBootStrapper::Services>();
    services.Bind<GameSceneBootStrapper>().NonLazy(kWhenAllIsThere);
    services.Bind<GameSceneBackgroundTaskScheduler::Services>();
    services.Bind<GameSceneBackgroundTaskScheduler>().NonLazy();
    services.Bind<Witness>().NonLazy();
}

}  // namespace zorna
