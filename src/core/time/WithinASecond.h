#pragma once

#include "core/time/ApplicationEvent.h"
#include "core/time/Clock.h"

namespace zorna {

/// Runs an action that must not be lost, but need not follow every change, such as saving. It runs a second after the
/// first change, with all that have come by then, and at once when the app pauses.
class WithinASecond final {
public:
    explicit WithinASecond(std::function<void()> action)
        : m_action(std::move(action)) {}

    void Begin() {
        if (std::exchange(m_isWaiting, true)) {
            return;
        }
        Clock::Current().After(std::chrono::seconds(1), [this] { Finish(); }).AddTo(m_waiting);
        if (const auto* device = ApplicationEvent::FindCurrent()) {
            device->OnApplicationPausing().Subscribe([this](Unit) { Finish(); }).AddTo(m_waiting);
        }
    }
    /// Runs the action now, if a change is waiting for it.
    void Finish() {
        if (std::exchange(m_isWaiting, false)) {
            m_waiting.Clear();
            m_action();
        }
    }

private:
    std::function<void()> m_action;
    bool m_isWaiting = false;
    Lifetime m_waiting;
};

}  // namespace zorna
