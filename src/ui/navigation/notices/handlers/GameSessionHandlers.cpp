#include "ui/navigation/notices/handlers/GameSessionHandlers.h"

#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/Uptime.h"
#include "shell/lifecycle/GameManager.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

using namespace ApiResponseExtensions;

void GameSessionHandler::React(const ApiResponse&) {
    if (m_modalFactory.IsAnyOfTypeShown<GenericBackModal>()) {
        return;
    }
    if (m_uptime.SinceBackground() < Uptime::GracePeriod) {
        m_gameManager.SignOutOfGame();
        return;
    }
    m_signalBus.Fire(StopBackgroundTasks());
    m_notice.Show(m_modalFactory, m_gameManager);
}

InvalidSessionHandler::InvalidSessionHandler(
    GameManager& gameManager, ModalFactory& modalFactory, SignalBus& signalBus, const Uptime& uptime)
    : GameSessionHandler(IsInvalidSession, {"InvalidSessionModal.Title", {"InvalidSessionModal.Message"}}, gameManager,
          modalFactory, signalBus, uptime) {}

InvalidJwtHandler::InvalidJwtHandler(
    GameManager& gameManager, ModalFactory& modalFactory, SignalBus& signalBus, const Uptime& uptime)
    : GameSessionHandler(IsInvalidJwt, {"InvalidSessionModal.Title", {"Error.SessionExpired"}}, gameManager,
          modalFactory, signalBus, uptime) {}

ClientConnectionIssueHandler::ClientConnectionIssueHandler(
    GameManager& gameManager, ModalFactory& modalFactory, SignalBus& signalBus, const Uptime& uptime)
    : GameSessionHandler(IsClientConnectionError, {"ClientConnectionIssue.Title", {"ClientConnectionIssue.Message"}},
          gameManager, modalFactory, signalBus, uptime) {}

}  // namespace zorna
