#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <algorithm>

#include "core/results/ResultStreams.h"
#include "core/streams/Combine.h"
#include "core/streams/EnableTrigger.h"
#include "core/streams/ReactiveProperty.h"
#include "core/streams/RoutineQueue.h"
#include "core/time/FrameLoop.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

/// What a follower saw, in order; "end" is the completion.
struct Recorder {
    std::vector<std::string> seen;

    template <class T>
    Subscription Follow(const Observable<T>& stream) {
        return stream.Subscribe([this](const T& value) { seen.push_back(testing::PrintToString(value)); },
            [this] { seen.emplace_back("end"); });
    }
};

TEST(SubjectTest, FollowersMayComeAndGoWhileAValueIsDelivered) {
    const Subject<int> subject;
    std::vector<std::string> seen;
    Lifetime lifetime;
    Subscription second;
    subject
        .Subscribe([&](int value) {
            seen.push_back("first " + std::to_string(value));
            second.Dispose();
            subject.Subscribe([&](int late) { seen.push_back("late " + std::to_string(late)); }).AddTo(lifetime);
        })
        .AddTo(lifetime);
    second = subject.Subscribe([&](int) { seen.emplace_back("never"); });

    subject.OnNext(1);
    EXPECT_THAT(seen, ElementsAre("first 1"));
    subject.OnNext(2);
    EXPECT_THAT(seen, ElementsAre("first 1", "first 2", "late 2"));
}

TEST(SubjectTest, AFollowerWhoComesAfterTheEndIsToldOfTheEndOnly) {
    const Subject<int> subject;
    subject.OnNext(1);
    subject.OnCompleted();
    subject.OnNext(2);
    Recorder recorder;
    const auto subscription = recorder.Follow<int>(subject);
    EXPECT_THAT(recorder.seen, ElementsAre("end"));
}

TEST(ReactivePropertyTest, TellsOnlyOfChanges) {
    ReactiveProperty<std::string> name("Aurelia");
    Recorder recorder;
    const auto subscription = recorder.Follow<std::string>(name);
    name = "Aurelia";
    name = "Borealis";
    EXPECT_THAT(recorder.seen, ElementsAre("\"Aurelia\"", "\"Borealis\""));
}

TEST(ReactivePropertyTest, AFollowerKeepsItsValueWhileItWritesAnother) {
    ReactiveProperty<std::vector<int>> numbers;
    std::vector<std::vector<int>> seen;
    const auto subscription = numbers.Subscribe([&](const std::vector<int>& value) {
        if (value.size() == 3) {
            numbers.SetValue({9, 9, 9, 9, 9});
            numbers.SetValue({});
        }
        seen.push_back(value);
    });
    numbers.SetValue({1, 2, 3});
    EXPECT_THAT(seen, ElementsAre(IsEmpty(), ElementsAre(9, 9, 9, 9, 9), IsEmpty(), ElementsAre(1, 2, 3)));
}

TEST(SubscriptionTest, EndsWithItsOwner) {
    const Subject<int> subject;
    int count = 0;
    const auto follow = [&] { return subject.Subscribe([&](int) { ++count; }); };
    {
        Lifetime lifetime;
        follow().AddTo(lifetime);
        std::stop_source source;
        follow().AddTo(source.get_token());
        follow().UntilItEnds();
        subject.OnNext(1);
        EXPECT_EQ(count, 3);
        source.request_stop();
        follow().AddTo(source.get_token());
        subject.OnNext(1);
        EXPECT_EQ(count, 5);
    }
    subject.OnNext(1);
    EXPECT_EQ(count, 6);
}

TEST(SubscriptionTest, WhileEnabledCoversOneEnablePeriod) {
    const Subject<int> subject;
    std::vector<std::string> seen;
    const auto follow = [&](EnableTrigger* screen, const std::string& name) {
        subject.Subscribe([&seen, name](int) { seen.push_back(name); }).WhileEnabled(screen, [&seen, name] {
            seen.push_back(name + " off");
        });
    };
    {
        EnableTrigger screen;
        follow(&screen, "a");
        subject.OnNext(1);
        screen.Disable();
        subject.OnNext(1);
        follow(&screen, "b");
        follow(nullptr, "never");
    }
    subject.OnNext(1);
    EXPECT_THAT(seen, ElementsAre("a", "a off"));
}

/// An operation whose stream runs on subscriptions of its own.
Observable<int> Doubled(const Subject<int>& source) {
    return Observable<int>::Create([source](const Observer<int>& observer) {
        const auto following = std::make_shared<Lifetime>();
        source.Subscribe([observer](int value) { observer.OnNext(2 * value); }, [observer] { observer.Complete(); })
            .AddTo(*following);
        return MakeLink([following] { following->Clear(); });
    });
}

TEST(SubscriptionTest, AStreamRunsOnWhateverStandsBetweenItAndItsFollower) {
    const Subject<int> source;
    Recorder recorder;
    const auto see = [&](const auto& value) { recorder.seen.push_back(testing::PrintToString(value)); };
    const auto end = [&] { recorder.seen.emplace_back("end"); };
    Doubled(source).Take(2).Subscribe(see, end).UntilItEnds();
    Lifetime lifetime;
    WhenAll(Doubled(source), Doubled(source)).SubscribeOnce(see, end).AddTo(lifetime);
    const auto left = Doubled(source).Subscribe(see, end);
    left.Dispose();
    source.OnNext(1);
    EXPECT_THAT(recorder.seen, ElementsAre("2", "(2, 2)", "end"));
    source.OnNext(2);
    source.OnNext(3);
    EXPECT_THAT(recorder.seen, ElementsAre("2", "(2, 2)", "end", "4", "end"));
}

TEST(SubscriptionTest, AFailingFollowerKeepsNobodyWaiting) {
    FrameLoop frames;
    const Subject<int> result;
    Recorder recorder;
    Lifetime lifetime;
    result.SubscribeOnce([](int) { throw std::runtime_error("broken"); }, [&] { recorder.seen.emplace_back("freed"); })
        .AddTo(lifetime);
    recorder.Follow<int>(result).AddTo(lifetime);
    OnNextOnce(result, 1);
    frames.RunFrame();
    frames.RunFrame();
    EXPECT_THAT(recorder.seen, ElementsAre("freed", "1", "end"));
}

/// A screen that is busy until its operation ends, and whose result closes it.
struct BusyScreen {
    BusyScreen(const Observable<int>& result, std::function<void()> close) {
        result.SubscribeOnce([close = std::move(close)](int) { close(); }, [this] { m_isBusy = false; })
            .WhileEnabled(&m_trigger);
    }
    EnableTrigger m_trigger;
    bool m_isBusy = true;
};

TEST(SubscriptionTest, AResultMayCloseItsScreen) {
    const Subject<int> result;
    std::unique_ptr<BusyScreen> screen;
    screen = std::make_unique<BusyScreen>(result, [&] { screen.reset(); });
    result.OnNext(1);
    ReactiveProperty<int> property(1);
    const auto never = property.SubscribeOnce([](int) {}, [] {});
    EXPECT_TRUE(never.IsDisposed());
}

TEST(ReactivePropertyTest, AHandlerKeepsItsState) {
    ReactiveProperty<int> property(1);
    std::vector<int> seen;
    const auto subscription = property.Subscribe([&seen, isFirst = true](int value) mutable {
        if (!std::exchange(isFirst, false)) {
            seen.push_back(value);
        }
    });
    property = 2;
    property = 3;
    EXPECT_THAT(seen, ElementsAre(2, 3));
}

struct Sources {
    Subject<int> number;
    Subject<std::string> text;
};

TEST(CombineTest, WhenAllGivesOneTupleForOneResultEach) {
    const Sources sources;
    Recorder recorder;
    const auto subscription = recorder.Follow(WhenAll<int, std::string>(sources.number, sources.text));
    sources.text.OnNext("x");
    sources.text.OnCompleted();
    EXPECT_THAT(recorder.seen, IsEmpty());
    sources.number.OnNext(1);
    sources.number.OnCompleted();
    EXPECT_THAT(recorder.seen, ElementsAre("(1, \"x\")", "end"));
}

TEST(CombineTest, WhenAllEndsWithoutATupleWhenAResultStaysOut) {
    const Sources sources;
    Recorder recorder;
    const auto subscription = recorder.Follow(WhenAll<int, std::string>(sources.number, sources.text));
    sources.text.OnCompleted();
    sources.number.OnNext(1);
    sources.number.OnCompleted();
    EXPECT_THAT(recorder.seen, ElementsAre("end"));
}

TEST(ResultStreamsTest, RoutesSuccessAndFailure) {
    using Result = SuccessOrError<int>;
    const Subject<Result> results;
    std::vector<int> numbers;
    std::vector<std::string> errors;
    Lifetime lifetime;
    OnSucceeded<Result>(results).Subscribe([&](int number) { numbers.push_back(number); }).AddTo(lifetime);
    OnError<Result>(results).Subscribe([&](const Localizable& error) { errors.push_back(error.Key); }).AddTo(lifetime);

    struct Toast : IErrorToast {
        void ShowErrorToast(const Localizable& text) override { Shown.push_back(text.Key); }
        std::vector<std::string> Shown;
    } toast;
    ShowTooltipOnError<Result>(results).AddTo(lifetime);

    results.OnNext(1);
    results.OnNext(General::Error("E_BROKEN"));
    results.OnNext(General::Error({}, "Bad Gateway", "", 502));
    results.OnNext(2);
    EXPECT_THAT(numbers, ElementsAre(1, 2));
    EXPECT_THAT(errors, ElementsAre("E_BROKEN", "Bad Gateway"));
    EXPECT_THAT(toast.Shown, ElementsAre("E_BROKEN"));
}

TEST(RoutineQueueTest, EachWaitsForTheOneBefore) {
    const Subject<Unit> first;
    std::string order;
    RoutineQueue queue;
    const auto routine = [&](const char* name, Observable<Unit> running) {
        return [&order, name, running] {
            order += name;
            return running;
        };
    };
    queue.Add(routine("a", first));
    queue.Add(routine("b", {}));
    queue.Add(routine("c", {}), true);
    EXPECT_EQ(order, "a");
    first.OnCompleted();
    EXPECT_EQ(order, "ac");
    EXPECT_FALSE(queue.HasWaitingRoutines());
}

TEST(FrameLoopTest, PublishesAtTheEndOfTheNextFrame) {
    int requests = 0;
    FrameLoop frames([&] { ++requests; });
    const Subject<int> subject;
    const Subject<int> second;
    Recorder recorder;
    const auto chained = subject.Subscribe([&](int) { OnNextOnce(second, 2); });
    OnNextOnce(subject, 1);
    OnNextOnce(subject, 7);
    const auto subscription = recorder.Follow<int>(subject);
    const auto follower = recorder.Follow<int>(second);

    frames.RunFrame();
    EXPECT_THAT(recorder.seen, IsEmpty());
    frames.RunFrame();
    EXPECT_THAT(recorder.seen, ElementsAre("1", "end"));
    frames.RunFrame();
    EXPECT_THAT(recorder.seen, ElementsAre("1", "end"));
    frames.RunFrame();
    EXPECT_THAT(recorder.seen, ElementsAre("1", "end", "2", "end"));
    EXPECT_FALSE(frames.IsWaiting());
    EXPECT_EQ(requests, 4);
}

}  // namespace
}  // namespace zorna
