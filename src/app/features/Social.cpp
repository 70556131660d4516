#include "app/features/Features.h"

#include "core/container/Container.h"
#include "core/enums/panels/SocialPanels.h"
#include "shell/dialogs/INavigation.h"
#include "social/controllers/BuddiesController.h"
#include "social/controllers/Chat.h"
#include "social/controllers/ConversationController.h"
#include "social/controllers/IgnoredPlayersController.h"
#include "social/models/BuddiesModel.h"
#include "social/models/ConversationModel.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<BuddiesModel>();
    services.Bind<BuddiesController>();
    services.Bind<IgnoredPlayersController>();
    services.Bind<ConversationModel>();
    services.Bind<ConversationController>();
    services.Bind<Chat>();
}

}  // namespace

Feature SocialFeature() {
    return {.Bind = Bind,
        .Panels = {
            {Game_Chat_Overview, "DirectMessagesOverviewView", {"chat", "BottomPanel.Chat", ButtonType::MENU_CHAT},
                DisplayOption::Development},
            {Game_Chat_DirectMessage, "ConversationPanelView"},
            {Game_Buddies, "BuddiesPanelView", {"buddies", "PlanetOverview.SideBar.Buddies"}},
        }};
}

}  // namespace zorna
