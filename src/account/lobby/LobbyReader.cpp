#include "account/lobby/LobbyReader.h"

#include "core/time/ApplicationEvent.h"
#include "core/time/ICancellationTokenFactory.h"

namespace zorna {
namespace {

/// Ends when the player comes back to the app. Cancelled when the lifetime ends first.
Task<> Return(const ApplicationEvent& applicationEvent, Lifetime& lifetime) {
    const TaskSource<> back;
    applicationEvent.OnApplicationResumed().SubscribeOnce([back](Unit) { back.SetResult(); }).AddTo(lifetime);
    return back.GetTask();
}

}  // namespace

LobbyReader::LobbyReader(ICancellationTokenFactory& tokens, const ApplicationEvent& applicationEvent)
    : m_tokens(tokens)
    , m_applicationEvent(applicationEvent)
    , m_waiting(std::make_shared<Lifetime>()) {}

ApiTask LobbyReader::Read(Ask ask) const {
    // A cancelled request may mean that the scene ends, and this object with it.
    const std::weak_ptr<Lifetime> waiting = m_waiting;
    const ApplicationEvent& applicationEvent = m_applicationEvent;
    while (true) {
        try {
            co_return co_await ask(m_tokens.Token());
        } catch (const OperationCancelled&) {
            if (applicationEvent.HasFocus() || waiting.expired()) {
                throw;
            }
        }
        // In one line, `lock` would keep the lifetime, whose end cancels the wait, until the wait has ended.
        const Task<> returning = Return(applicationEvent, *waiting.lock());
        co_await returning;
    }
}

ApiTask LobbyReader::AskUntil(Ask ask, std::stop_source end, std::stop_token token) {
    const std::stop_callback onCancel(token, [end] { std::stop_source(end).request_stop(); });
    co_return co_await ask(end.get_token());
}

}  // namespace zorna
