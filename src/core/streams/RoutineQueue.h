#pragma once

#include <deque>
#include <functional>

#include "core/streams/Observable.h"

namespace zorna {

/// Runs one after another what takes many frames each. With the queue, those that wait go.
class RoutineQueue final {
public:
    /// Begins it. It is over when its stream has ended.
    using Routine = std::function<Observable<Unit>()>;

    /// The one that runs goes on, also when those that wait make way for this one.
    void Add(Routine routine, bool clearWaiting = false) {
        if (clearWaiting) {
            m_routines.clear();
        }
        m_routines.push_back(std::move(routine));
        if (!m_isActive) {
            StartNext();
        }
    }
    bool HasWaitingRoutines() const { return !m_routines.empty(); }

private:
    void StartNext() {
        m_isActive = HasWaitingRoutines();
        if (m_isActive) {
            const Routine next = std::move(m_routines.front());
            m_routines.pop_front();
            next().OnEnd([this] { StartNext(); }).AddTo(m_lifetime);
        }
    }

    std::deque<Routine> m_routines;
    bool m_isActive = false;
    Lifetime m_lifetime;
};

}  // namespace zorna
