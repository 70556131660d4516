#include "ui/navigation/notices/handlers/LimitHandlers.h"

#include "core/collections/Texts.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/notices/limits/OutdatedAppModal.h"
#include "ui/navigation/notices/limits/RateLimitedModal.h"

namespace zorna {

void RateLimitedHandler::React(const ApiResponse& response) {
    if (auto* modal = m_modalFactory.Create<RateLimitedModal>(false)) {
        const std::string* wait = response.Headers().Find("Retry-After");
        if (wait == nullptr || IsBlank(*wait)) {
            modal->SetRateLimitText("RateLimitedAppError.ErrorWithoutTime");
        } else {
            modal->SetRateLimitText("RateLimitedAppError.Error", {*wait});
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
