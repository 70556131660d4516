#include "core/time/FrameLoop.h"

#include <utility>

#include "core/logging/Log.h"

namespace zorna {
namespace {

/// One failing action must not take the others of its frame with it.
void Guarded(const FrameLoop::Action& action) {
    try {
        action();
    } catch (...) {
        LogException(std::current_exception());
    }
}

}  // namespace

void FrameLoop::AtEndOfNextFrame(Action action) {
    m_waiting.push_back({std::move(action), false});
    Request();
}

Subscription FrameLoop::OnUpdate(Action action) {
    Subscription subscription(m_updates.Add({[action = std::move(action)](Unit) { Guarded(action); }}));
    Request();
    return subscription;
}

void FrameLoop::RunFrame() {
    m_isRequested = false;
    m_isRunning = true;
    m_updates.Deliver([](const Observer<Unit>& update) { update.OnNext({}); });
    EndFrame();
    m_isRunning = false;
    if (IsWaiting()) {
        Request();
    }
}

void FrameLoop::EndFrame() {
    for (auto& waiting : std::exchange(m_waiting, {})) {
        if (waiting.hasSeenFrameEnd) {
            Guarded(waiting.action);
        } else {
            m_waiting.push_back({std::move(waiting.action), true});
        }
    }
}

void FrameLoop::Request() {
    if (!m_isRequested && !m_isRunning && m_requestFrame) {
        m_isRequested = true;
        m_requestFrame();
    }
}

Observable<std::int64_t> EndOfFrame() {
    return Observable<std::int64_t>::Create([](Observer<std::int64_t> observer) {
        const Subject<std::int64_t> signal;
        auto link = signal.Connect(std::move(observer));
        OnNextOnce<std::int64_t>(signal, 0);
        return link;
    });
}

}  // namespace zorna
