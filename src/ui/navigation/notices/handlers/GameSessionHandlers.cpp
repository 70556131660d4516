#include "ui/navigation/notices/handlers/GameSessionHandlers.h"

#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/FrameLoop.h"
#include "core/time/Uptime.h"
#include "shell/lifecycle/GameManager.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

using namespace ApiResponseExtensions;

void GameSessionHandler::Tell() {
    if (m_modalFactory.IsAnyOfTypeShown<GenericBackModal>()) {
        TellLater();
        return;
    }
    if (m_uptime.SinceBackground() < Uptime::GracePeriod) {
        m_gameManager.SignOutOfGame();
        return;
    }
    m_signalBus.Fire(StopBackgroundTasks());
    m_notice.Show(m_modalFactory, m_gameManager);
}

void GameSessionHandler::TellLater() {
    m_later.Clear();
    m_modalFactory.CurrentModal()
        ->OnHiding()
        .SubscribeOnce([this](Unit) {
            // The other message has to finish first, as it may lead out of the game by itself.
            EndOfFrame().Subscribe([this](std::int64_t) { Tell(); }).AddTo(m_later);
        })
        .AddTo(m_later);
    m_signalBus.Subscribe<SigningOut>([this](const auto&) { m_later.Clear(); }).AddTo(m_later);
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
