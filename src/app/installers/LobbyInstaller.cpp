#include "app/bootstrap/MainSceneBootStrapper.h"
#include "app/installers/Installers.h"
#include "core/signals/SignalBus.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/CancellationTokenFactory.h"
#include "shell/lifecycle/GameManager.h"
#include "ui/navigation/scenes/MainCanvas.h"
#include "ui/navigation/scenes/MainCanvasController.h"
#include "ui/navigation/scenes/SceneContent.h"
#include "ui/navigation/scenes/SceneFader.h"

namespace zorna {

namespace {

struct NoModals final : IModals {
    void SetCanCreateModals(bool) override {}
    void CloseAll() override {}
};
struct Nobody final : ISignedInUser {
    bool IsSignedIn() const override { return false; }
};

}  // namespace

void InstallLobby(Container& services, QQuickItem& scene) {
    BindFromScene<SceneFader>(services, scene).As<ISceneFader>();
    BindFromScene<MainCanvas>(services, scene).As<ZornaCanvas>();
    services.Bind<CancellationTokenFactory>().As<ICancellationTokenFactory>().NonLazy();
    services.Bind<NoModals>().As<IModals>();
    services.Bind<Nobody>().As<ISignedInUser>();
    services.Bind<GameManager>().NonLazy();
    services.Bind<MainCanvasController>();
    services.Bind<MainSceneBootStrapper>().As<ISceneBootstrapper>();
}

}  // namespace zorna
