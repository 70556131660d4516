#include "core/tasks/Task.h"

#include "core/logging/Log.h"

namespace zorna {

std::exception_ptr CancelledException() { return std::make_exception_ptr(OperationCancelled()); }

bool IsCancelled(const std::exception_ptr& exception) {
    if (!exception) {
        return false;
    }
    try {
        std::rethrow_exception(exception);
    } catch (const OperationCancelled&) {
        return true;
    } catch (...) {
        return false;
    }
}

void TaskState::WhenFinished(std::function<void()> action) {
    if (m_isFinished) {
        action();
    } else {
        m_waiting.push_back(std::move(action));
    }
}

void TaskState::Finish(std::exception_ptr exception) {
    m_exception = std::move(exception);
    m_isFinished = true;
    for (const auto& action : std::exchange(m_waiting, {})) {
        // A waiting action that fails may not keep the others from running, nor disturb whoever has ended the task.
        try {
            action();
        } catch (...) {
            LogException(std::current_exception());
        }
    }
}

}  // namespace zorna
