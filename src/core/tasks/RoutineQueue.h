#pragma once

#include <deque>
#include <functional>

#include "core/tasks/Task.h"

namespace zorna {

/// Runs routines one after the other, in the order in which they were added. What still waits goes with the queue.
class RoutineQueue {
public:
    using Routine = std::function<Task<>()>;

    RoutineQueue() = default;
    RoutineQueue(const RoutineQueue&) = delete;
    RoutineQueue& operator=(const RoutineQueue&) = delete;

    /// `clearWaiting` drops those that have not begun.
    void Add(Routine routine, bool clearWaiting = false);
    bool HasWaitingRoutines() const { return !m_routines.empty(); }
    bool IsActive() const { return m_isActive; }

private:
    void StartNext();

    std::deque<Routine> m_routines;
    bool m_isActive = false;
    /// Gone with the queue, while a routine may still run.
    std::shared_ptr<const void> m_alive = std::make_shared<char>();
};

}  // namespace zorna
