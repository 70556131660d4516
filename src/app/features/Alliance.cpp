#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "api/endpoints/ZornaApiService.h"
#include "app/features/Features.h"
#include "core/container/Container.h"
#include "core/signals/SignalBus.h"
#include "core/time/CancellationTokenFactory.h"
#include "player/controllers/PlayerController.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<AllianceModel>().As<IAllianceModel>();
    services.Bind<AllianceController>();
}

}  // namespace

Feature AllianceFeature() {
    using enum PanelEnum;
    return {.Bind = Bind,
        .Panels = {
            {Game_Alliance, "ForthcomingView", {"alliance", "BottomPanel.Alliance", ButtonType::MENU_ALLIANCE}},
        }};
}

}  // namespace zorna
