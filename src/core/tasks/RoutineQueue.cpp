/*
 * Starts one routine at a time and lets its end start the next; `m_isActive` stays set until none
 * waits.
 */
#include "core/tasks/RoutineQueue.h"

#include "core/tasks/TaskExtensions.h"

namespace zorna {

void RoutineQueue::Add(Routine routine, bool clearWaiting) {
    if (clearWaiting) {
        m_routines.clear();
    }
    m_routines.push_back(std::move(routine));
    if (!m_isActive) {
        StartNext();
    }
}

void RoutineQueue::StartNext() {
    m_isActive = !m_routines.empty();
    if (!m_isActive) {
        return;
    }
    const Routine next = std::move(m_routines.front());
    m_routines.pop_front();
    const Task<> running = next();
    // One that fails keeps nobody else from running.
    FireAndForget(running);
    // Called after a failure too, and at once if the task has finished already.
    running.WhenFinished([this, alive = std::weak_ptr(m_alive)] {
        if (!alive.expired()) {
            StartNext();
        }
    });
}

}  // namespace zorna
