#include "ui/navigation/notices/handlers/InvalidSecurityTokenHandler.h"

#include <QPointer>

#include "account/controllers/GameController.h"
#include "core/logging/ILogger.h"
#include "core/tasks/TaskExtensions.h"
#include "core/time/Uptime.h"
#include "shell/lifecycle/GameManager.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

InvalidSecurityTokenHandler::InvalidSecurityTokenHandler(GameManager& gameManager, ModalFactory& modalFactory,
    GameController& gameController, const Uptime& uptime, ILogger& logger, ToolTipController& toasts)
    : FailureHandler([](const ApiResponse& response) {
        return ApiResponseExtensions::IsInvalidSecurityToken(response) && response.Request() &&
               response.Request()->IsRepeated && response.Request()->IsOrder();
    })
    , m_gameManager(gameManager)
    , m_modalFactory(modalFactory)
    , m_gameController(gameController)
    , m_uptime(uptime)
    , m_logger(logger)
    , m_toasts(toasts) {}

void InvalidSecurityTokenHandler::React(const ApiResponse&) {
    if (m_modalFactory.IsAnyOfTypeShown<GenericBackModal>()) {
        return;
    }
    if (m_uptime.SinceBackground() < Uptime::GracePeriod) {
        FireAndForget(FetchAndTell());
        return;
    }
    if (auto* modal = m_modalFactory.Create<GenericBackModal>(false)) {
        modal->SetTitle("InvalidSecurityTokenModal.Title");
        modal->SetContentLocaKey("InvalidSecurityTokenModal.Message");
        modal->SetCloseButtonLoca("Generic.Retry");
        modal->SetDefaultCloseButtonActive(false);
        modal->ShowAsync([this](ButtonSimple& button, IModal& shown) { return Retry(button, shown); });
    }
}

Task<> InvalidSecurityTokenHandler::Retry(ButtonSimple& button, IModal& modal) {
    // The button goes with the modal, which closes when another scene loads meanwhile.
    const QPointer pressed(&button);
    modal.SetBusy();
    co_await FetchToken();
    if (pressed != nullptr) {
        button.ResetButton();
        modal.Close();
    }
}

Task<> InvalidSecurityTokenHandler::FetchAndTell() {
    if (co_await FetchToken()) {
        m_toasts.ShowErrorForKey("ERROR_400");
    }
}

Task<bool> InvalidSecurityTokenHandler::FetchToken() {
    const std::weak_ptr<const void> alive = m_alive;
    std::optional<SuccessOrError<>> result;
    try {
        result = co_await m_gameController.GetApiSecurityTokenAsync({});
    } catch (const OperationCancelled&) {
        // A cancelled request brings no token, and is treated like a failed one.
    }
    if (alive.expired() || IsSuccess(result)) {
        co_return !alive.expired();
    }
    if (const std::int64_t code = result ? result->Error().ResponseCode() : -1; code >= 0) {
        m_logger.Debug("Failed to refresh SecurityToken with code: {0}", {code});
    } else {
        m_logger.Debug("Failed to retrieve SecurityToken");
    }
    m_gameManager.SignOutOfGame();
    co_return false;
}

}  // namespace zorna
