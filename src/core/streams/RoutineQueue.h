#pragma once

#include <deque>
#include <functional>

#include "core/streams/Observable.h"

namespace zorna {

/// Runs routines that take many frames each, one after another. Those that still wait are dropped with the queue.
class RoutineQueue final {
public:
    /// Begins a routine, which is over when its stream has ended.
    using Routine = std::function<Observable<Unit>()>;

    /// Adds a routine, in place of those that wait if `clearWaiting` is set. The one that runs goes on in any case.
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
