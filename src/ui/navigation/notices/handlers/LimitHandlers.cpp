#include "ui/navigation/notices/handlers/LimitHandlers.h"

#include "core/formatting/Numbers.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/notices/limits/OutdatedAppModal.h"
#include "ui/navigation/notices/limits/RateLimitedModal.h"

namespace zorna {

void RateLimitedHandler::React(const ApiResponse& response) {
    if (auto* modal = m_modalFactory.Create<RateLimitedModal>(false)) {
        // The header may also hold a date, which tells little to a player.
        const std::string* wait = response.Headers().Find("Retry-After");
        if (const auto seconds = wait != nullptr ? ParseWholeNumber(*wait) : std::nullopt) {
            modal->SetRateLimitText("RateLimitedAppError.Error", {*seconds});
        } else {
            modal->SetRateLimitText("RateLimitedAppError.ErrorWithoutTime");
        }
        modal->Show();
    }
}

void OutDatedAppHandler::React(const ApiResponse&) {
    if (auto* modal = m_modalFactory.Create<OutdatedAppModal>(false)) {
        modal->Show();
    }
}

}  // namespace zorna
