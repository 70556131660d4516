#include "core/time/Waits.h"

#include <algorithm>

#include "core/logging/Log.h"

namespace zorna {

class Waits::Wait final : public Disposable {
public:
    Wait(std::weak_ptr<Actions> actions, Place place)
        : m_actions(std::move(actions))
        , m_place(std::move(place)) {}
    void Dispose() override {
        if (const auto actions = m_actions.lock()) {
            const auto released = actions->extract(m_place);
        }
    }
    bool IsDisposed() const override {
        const auto actions = m_actions.lock();
        return !actions || !actions->contains(m_place);
    }

private:
    std::weak_ptr<Actions> m_actions;
    Place m_place;
};

Subscription Waits::Add(TimePoint now, Milliseconds delay, Action action) {
    const Place place(now + std::clamp(delay, Milliseconds::zero(), TimePoint::max() - now), m_count++);
    m_actions->emplace(place, std::move(action));
    return Subscription(std::make_shared<Wait>(m_actions, place));
}

std::optional<TimePoint> Waits::Next() const {
    return m_actions->empty() ? std::nullopt : std::optional(m_actions->begin()->first.first);
}

Waits::Action Waits::TakeNext() {
    return [action = std::move(m_actions->extract(m_actions->begin()).mapped())] {
        try {
            action();
        } catch (...) {
            LogException(std::current_exception());
        }
    };
}

}  // namespace zorna
