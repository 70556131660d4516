#include "app/features/Features.h"

#include "core/container/Container.h"
#include "core/enums/panels/MessagesPanels.h"
#include "messages/controllers/MessageController.h"
#include "messages/models/MessageModel.h"
#include "messages/models/MessageViewArguments.h"
#include "messages/screens/actions/MessageActions.h"
#include "messages/screens/detail/ReportCommands.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<MessageViewArguments>();
    services.Bind<MessageModel>();
    services.Bind<MessageController>();
    services.Bind<MessageActions>();
    services.Bind<ReportCommands>();
}

}  // namespace

Feature MessagesFeature() {
    return {.Bind = Bind,
        .Panels = {
            {Game_Messages_Overview, "NewsFeedListOverviewView",
                {"message", "GameHeader.Messages", ButtonType::GH_MESSAGES}, DisplayOption::Development},
            {Game_Messages_Overview_SubCategory, "SubCategoryOverviewView", {}, DisplayOption::Development},
            {Game_Messages_Overview_MessageList, "MessageListView"},
            {Game_Messages_Overview_Detail, "MessageDetailView"},
        }};
}

}  // namespace zorna
