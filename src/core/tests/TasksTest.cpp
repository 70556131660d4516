#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/logging/Log.h"
#include "core/streams/Subject.h"
#include "core/tasks/TaskExtensions.h"
#include "core/tasks/TaskRunner.h"

namespace zorna {
namespace {

using testing::ElementsAre;

TEST(TaskTest, AnAbandonedSourceCancelsItsTask) {
    std::vector<std::string> order;
    std::optional<TaskSource<int>> source(std::in_place);
    const auto work = [](Task<int> number, std::vector<std::string>* seen) -> Task<> {
        struct Held {
            std::vector<std::string>* seen;
            ~Held() { seen->emplace_back("released"); }
        } held{seen};
        co_await number;
    };
    const Task<> task = work(source->GetTask(), &order);
    FireAndForget(task, [&](const std::exception_ptr& error) { order.emplace_back(MessageOf(error)); });
    EXPECT_FALSE(task.IsFinished());
    source.reset();
    EXPECT_THAT(order, ElementsAre("released", "the operation was cancelled"));
}

struct Steps {
    std::vector<std::string> started;
    Step Named(const std::string& name, bool succeeds) {
        return [this, name, succeeds](const std::stop_token&) {
            started.push_back(name);
            return FromSync(succeeds ? SuccessOrError<>(Success{}) : SuccessOrError<>(General::Error("E_" + name)));
        };
    }
};

TEST(TaskRunnerTest, RunsStepsAsAsked) {
    Steps steps;
    const std::vector<Step> three{steps.Named("A", true), steps.Named("B", false), steps.Named("C", true)};
    const TaskRunner runner;

    EXPECT_EQ(runner.RunSequential(three, {}, true).Result().LocalizedError().Key, "E_B");
    EXPECT_THAT(steps.started, ElementsAre("A", "B"));
    EXPECT_TRUE(runner.RunSequential(three).Result().IsSuccess());
    steps.started.clear();
    EXPECT_EQ(runner.RunParallel(three).Result().LocalizedError().Key, "at least one task failed");
    EXPECT_THAT(steps.started, ElementsAre("A", "B", "C"));
    EXPECT_TRUE(runner.RunParallel({}).Result().IsSuccess());
}

TEST(TaskRunnerTest, AnOperationWithoutAResultIsAnError) {
    const Subject<SuccessOrError<>> taken;
    const Step step = AsSuccessOrError([&]() -> Observable<SuccessOrError<>> { return taken; });
    const auto task = step({});
    taken.OnCompleted();
    ASSERT_TRUE(task.IsFinished());
    EXPECT_FALSE(task.Result().IsSuccess());
}

}  // namespace
}  // namespace zorna
