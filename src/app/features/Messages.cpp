#include "app/features/Features.h"

#include "core/container/Container.h"
#include "forthcoming/Controllers.h"

namespace zorna {
namespace {

void Bind(Container& services) { services.Bind<MessageController>(); }

}  // namespace

Feature MessagesFeature() {
    using enum PanelEnum;
    return {.Bind = Bind,
        .Panels = {
            {Game_Messages_Overview, "ForthcomingView", {"message", "GameHeader.Messages", ButtonType::GH_MESSAGES}},
        }};
}

}  // namespace zorna
