#pragma once

#include <functional>
#include <stop_token>
#include <vector>

#include "core/results/Report.h"
#include "core/streams/Observable.h"
#include "core/tasks/Task.h"

namespace zorna {

/// A step of a longer run, such as the start of the game.
using Step = std::function<Task<SuccessOrError<>>(std::stop_token)>;

/// Runs the steps of something that takes long, such as the start of the game.
class TaskRunner {
public:
    /// One step after the other. With `stopOnError` the first error ends the run and is its result; without it the run
    /// always succeeds.
    Task<SuccessOrError<>> RunSequential(
        std::vector<Step> steps, std::stop_token token = {}, bool stopOnError = false) const;
    /// All steps at once, each to its end. Any error gives the one error "at least one task failed".
    Task<SuccessOrError<>> RunParallel(std::vector<Step> steps, std::stop_token token = {}) const;
};

/// The first result of an operation. An operation that ends without one, because its answer was taken over or it was
/// cancelled, ends the step with an error.
Step AsSuccessOrError(std::function<Observable<SuccessOrError<>>()> operation);
Step AsSuccessOrError(std::function<Task<void>(std::stop_token)> task);
/// Makes a step of a task with a result. The details of its error are dropped.
template <class T>
Step AsSuccessOrError(std::function<Task<SuccessOrError<T>>(std::stop_token)> task) {
    return [task = std::move(task)](std::stop_token token) -> Task<SuccessOrError<>> {
        return [](Task<SuccessOrError<T>> running) -> Task<SuccessOrError<>> {
            const auto result = co_await running;
            co_return SuccessOrError<>(result.IsSuccess());
        }(task(std::move(token)));
    };
}

}  // namespace zorna
