#pragma once

#include "core/tasks/Task.h"

namespace zorna {

/// Lets a task run on its own. A failure that is no cancellation goes to the log; `onException` hears of both.
template <class T>
void FireAndForget(const Task<T>& task, std::function<void(std::exception_ptr)> onException = {});

namespace detail {
void ReportFailure(const std::exception_ptr& exception, const std::function<void(std::exception_ptr)>& onException);
}

template <class T>
void FireAndForget(const Task<T>& task, std::function<void(std::exception_ptr)> onException) {
    task.WhenFinished(
        [task, onException = std::move(onException)] { detail::ReportFailure(task.Exception(), onException); });
}

}  // namespace zorna
