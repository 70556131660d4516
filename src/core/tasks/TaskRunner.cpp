#include "core/tasks/TaskRunner.h"

#include <algorithm>

#include "core/logging/Log.h"
#include "core/tasks/TaskExtensions.h"

namespace zorna {

void detail::ReportFailure(
    const std::exception_ptr& exception, const std::function<void(std::exception_ptr)>& onException) {
    if (!exception) {
        return;
    }
    if (!IsCancelled(exception)) {
        LogException(exception);
    }
    if (onException) {
        onException(exception);
    }
}

namespace {

/// A step that throws at once fails like one that fails later.
Task<SuccessOrError<>> Launch(Step step, std::stop_token token) { co_return co_await step(std::move(token)); }

}  // namespace

Task<SuccessOrError<>> TaskRunner::RunSequential(
    std::vector<Step> steps, std::stop_token token, bool stopOnError) const {
    for (const Step& step : steps) {
        const SuccessOrError<> result = co_await step(token);
        if (stopOnError && !result.IsSuccess()) {
            co_return result;
        }
    }
    co_return SuccessOrError<>(Success{});
}

Task<SuccessOrError<>> TaskRunner::RunParallel(std::vector<Step> steps, std::stop_token token) const {
    std::vector<Task<SuccessOrError<>>> running;
    running.reserve(steps.size());
    for (const Step& step : steps) {
        running.push_back(Launch(step, token));
    }
    std::exception_ptr failure;
    bool allSucceeded = true;
    for (const auto& task : running) {
        try {
            const SuccessOrError<> result = co_await task;
            allSucceeded = allSucceeded && result.IsSuccess();
        } catch (...) {
            failure = failure ? failure : std::current_exception();
        }
    }
    if (failure) {
        std::rethrow_exception(failure);
    }
    if (!allSucceeded) {
        co_return SuccessOrError<>(General::Error("at least one task failed"));
    }
    co_return SuccessOrError<>(Success{});
}

Step AsSuccessOrError(std::function<Observable<SuccessOrError<>>()> operation) {
    return [operation = std::move(operation)](const std::stop_token&) {
        const TaskSource<SuccessOrError<>> source;
        operation()
            .SubscribeOnce([source](const SuccessOrError<>& result) { source.SetResult(result); },
                [source](const std::exception_ptr& error) { source.SetException(error); },
                [source] { source.SetResult(SuccessOrError<>(General::Error())); })
            .UntilItEnds();
        return source.GetTask();
    };
}

Step AsSuccessOrError(std::function<Task<void>(std::stop_token)> task) {
    return [task = std::move(task)](std::stop_token token) -> Task<SuccessOrError<>> {
        return [](Task<void> running) -> Task<SuccessOrError<>> {
            co_await running;
            co_return SuccessOrError<>(Success{});
        }(task(std::move(token)));
    };
}

}  // namespace zorna
