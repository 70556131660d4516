#include "app/features/Features.h"

#include "core/container/Container.h"
#include "forthcoming/Models.h"
#include "forthcoming/People.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<AllianceModel>().As<IAllianceModel>();
    services.Bind<BuddiesModel>();
    services.Bind<BuddiesController>();
    services.Bind<IgnoredPlayersController>();
    services.Bind<AllianceController>();
}

}  // namespace

Feature SocialFeature() {
    using enum PanelEnum;
    return {.Bind = Bind,
        .Panels = {
            {Game_Alliance, "ForthcomingView", {"alliance", "BottomPanel.Alliance", ButtonType::MENU_ALLIANCE}},
            {Game_Chat_Overview, "ForthcomingView", {"chat", "BottomPanel.Chat", ButtonType::MENU_CHAT}},
        }};
}

}  // namespace zorna
