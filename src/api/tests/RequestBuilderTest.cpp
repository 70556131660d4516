#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "api/records/GameVersion.h"
#include "api/requests/Controller.h"
#include "api/requests/RequestCollection.h"
#include "api/responses/ErrorBodies.h"
#include "core/results/IErrorToast.h"
#include "core/streams/ReactiveProperty.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/ManualClock.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

using VersionResponse = Report<GameVersion, InvalidError, General::Error>;

struct Tokens final : ICancellationTokenFactory {
    std::stop_token Token() const override { return Source.get_token(); }
    std::stop_source Source;
};

std::shared_ptr<ApiResponse> Response(std::int64_t code, std::string body) {
    auto response = std::make_shared<ApiResponse>(ResponseMessage{code, {}}, nullptr, std::move(body));
    response->ReadApiErrorFromPayload();
    return response;
}

/// Writes down in which order an operation does its steps.
struct VersionController final : Controller {
    explicit VersionController(ICancellationTokenFactory& tokens)
        : Controller(tokens) {}

    RequestBuilder<VersionResponse> Ask() {
        return Request<VersionResponse>([this](std::stop_token) { return Sent.GetTask(); })
            .WithResponse<GameVersion>(200, Then([this]() -> Observable<int> {
                Steps.emplace_back("follow-up");
                return FollowUp;
            }))
            .OnDone([this](const VersionResponse&) { Steps.emplace_back("done"); });
    }
    Observable<VersionResponse> Fetch() {
        return Ask()
            .StoreAt([this](const VersionResponse& result) { Steps.push_back("store " + Describe(result)); })
            .Execute();
    }
    static std::string Describe(const VersionResponse& result) {
        return result.IsSuccess() ? result.Success().StaticDataHash : result.LocalizedError().Key;
    }

    TaskSource<std::shared_ptr<ApiResponse>> Sent;
    Subject<int> FollowUp;
    std::vector<std::string> Steps;
};

struct RequestBuilderTest : testing::Test {
    std::vector<std::string> Run(VersionController& controller, const std::function<void()>& answer) {
        auto& steps = controller.Steps;
        const auto subscription = controller.Fetch().Subscribe(
            [&](const VersionResponse& result) { steps.push_back("result " + controller.Describe(result)); },
            [&] { steps.emplace_back("end"); });
        answer();
        Frames.RunFrame();
        Frames.RunFrame();
        return steps;
    }
    FrameLoop Frames;
    Tokens Cancellation;
};

constexpr const char* kVersion = R"({"version":"1.2.3","staticDataHash":"abc"})";

struct EndCase {
    const char* name;
    std::function<void(VersionController&)> answer;
    std::vector<std::string> expected;
};

TEST_F(RequestBuilderTest, EveryOperationEndsItsStream) {
    const auto answerWith = [](std::int64_t code, const char* body) {
        return [=](VersionController& controller) {
            controller.Sent.SetResult(Response(code, body));
            controller.FollowUp.OnNext(1);
        };
    };
    const EndCase cases[] = {
        {"success", answerWith(200, kVersion), {"follow-up", "store abc", "done", "result abc", "end"}},
        {"a follow-up without a value",
            [](VersionController& controller) {
                controller.Sent.SetResult(Response(200, kVersion));
                controller.FollowUp.OnCompleted();
            },
            {"store abc", "follow-up", "done", "result abc", "end"}},
        {"an expected error", answerWith(401, R"({"message":"E_GONE"})"),
            {"store E_GONE", "done", "result E_GONE", "end"}},
        {"an error without a message", answerWith(401, R"({"errorTypes":["E_GONE"]})"),
            {"store E_GONE", "done", "result E_GONE", "end"}},
        {"an absent error body", answerWith(401, "null"),
            {"store LOCA_UNKNOWN_ERROR", "done", "result LOCA_UNKNOWN_ERROR", "end"}},
        {"an unexpected status", answerWith(204, ""),
            {"store LOCA_UNKNOWN_ERROR", "done", "result LOCA_UNKNOWN_ERROR", "end"}},
        {"a server's own error", answerWith(500, R"({"errorTypes":["E_BROKEN"]})"),
            {"store E_BROKEN", "done", "result E_BROKEN", "end"}},
        {"an unreadable body", answerWith(200, R"({"staticDataHash":[]})"),
            {"store CONVERSION_ERROR", "done", "result CONVERSION_ERROR", "end"}},
        {"null for a record", answerWith(200, "null"),
            {"store CONVERSION_ERROR", "done", "result CONVERSION_ERROR", "end"}},
        {"a handled answer",
            [](VersionController& controller) { controller.Sent.SetResult(ApiResponse::HandledResponse()); }, {"end"}},
        {"a cancellation", [](VersionController& controller) { controller.Sent.SetCancelled(); }, {"end"}},
        {"any other failure",
            [](VersionController& controller) {
                controller.Sent.SetException(std::make_exception_ptr(std::runtime_error("a fault")));
            },
            {"result LOCA_UNKNOWN_ERROR", "end"}},
    };
    for (const auto& [name, answer, expected] : cases) {
        VersionController controller(Cancellation);
        auto steps = Run(controller, [&] { answer(controller); });
        if (name == std::string("success")) {
            std::ranges::sort(steps.begin(), steps.begin() + 2);
        }
        EXPECT_EQ(steps, expected) << name;
    }
}

TEST_F(RequestBuilderTest, AnAnswerAfterItsControllerIsGoneTouchesNothing) {
    auto controller = std::make_unique<VersionController>(Cancellation);
    const auto sent = controller->Sent;
    bool hasEnded = false;
    const auto subscription =
        controller->Fetch().Subscribe([](const VersionResponse&) { FAIL(); }, [&] { hasEnded = true; });
    controller.reset();
    sent.SetResult(Response(200, kVersion));
    Frames.RunFrame();
    Frames.RunFrame();
    EXPECT_TRUE(hasEnded);
}

TEST_F(RequestBuilderTest, WhatAPauseHasEndedIsAskedAgainWhileSomebodyFollowsOrAModelKeepsIt) {
    ApplicationEvent device;
    for (const bool endsLate : {false, true}) {
        for (const auto& [leaves, keeps] : {std::pair(false, false), {true, false}, {true, true}}) {
            SCOPED_TRACE(testing::Message() << endsLate << leaves << keeps);
            VersionController controller(Cancellation);
            const auto asking = keeps ? controller.Fetch() : controller.Ask().Execute();
            const Subscription following = asking.Subscribe([](const VersionResponse&) {});
            const auto interrupted = std::exchange(controller.Sent, {});
            device.SetFocus(false);
            if (!endsLate) {
                interrupted.SetCancelled();
            }
            if (leaves) {
                following.Dispose();
            }
            device.SetFocus(true);
            interrupted.SetCancelled();
            Frames.RunFrame();
            Frames.RunFrame();
            controller.Sent.SetResult(Response(401, R"({"message":"E_GONE"})"));
            EXPECT_EQ(controller.Steps.empty(), leaves && !keeps);
        }
    }
}

/// Gives an order whose fate the server tells only when it is asked.
struct OrderController final : Controller {
    explicit OrderController(ICancellationTokenFactory& tokens)
        : Controller(tokens) {}

    Observable<SuccessOrError<std::string>> Order(std::shared_ptr<ApiResponse> answer) {
        return Request<SuccessOrError<std::string>>([this, answer](std::stop_token) {
            ++Sent;
            return FromSync(std::make_shared<ApiResponse>(*answer));
        })
            .WithResponse<std::string>(200, Then([this]() -> Observable<int> {
                ++Refreshed;
                return {};
            }))
            .RecognisedBy(
                [this] {
                    ++Looks;
                    return AtEndOfFrame<SuccessOrError<>>(CanSee);
                },
                [this] { return Looks < DoneAfter ? std::nullopt : std::optional<std::string>("done"); })
            .Execute();
    }
    bool CanSee = true;
    int DoneAfter = 1;
    int Sent = 0;
    int Looks = 0;
    int Refreshed = 0;
};

std::shared_ptr<ApiResponse> AnswerTo(
    Purpose purpose, std::int64_t code, bool hasToken = false, const char* error = "E_BROKEN") {
    ResponseMessage message{code, {}};
    if (hasToken) {
        message.Headers.Add("api-security-token", "1");
    }
    const auto request = std::make_shared<const RequestMessage>(
        RequestMessage{.Api = ApiType::Zorna, .Method = "POST", .Purpose = purpose});
    auto response =
        std::make_shared<ApiResponse>(message, request, std::string(R"({"errorTypes": [")") + error + R"("]})");
    response->ReadApiErrorFromPayload();
    return response;
}

TEST_F(RequestBuilderTest, WhatHasBecomeOfAnOrderIsToldAsTheServerShowsIt) {
    constexpr int kNever = 100;
    const auto refusalOf = [](Purpose purpose) { return AnswerTo(purpose, 403, false, "INVALID_API_SECURITY_TOKEN"); };
    const struct {
        const char* name;
        std::shared_ptr<ApiResponse> answer;
        int doneAfter;
        bool canSee;
        std::string told;
        int looks;
        int sent = 1;
    } cases[] = {
        {"done, but the answer was lost", AnswerTo(Purpose::Do, 408), 1, true, "done", 1},
        {"done only after a while", AnswerTo(Purpose::Do, 504), 3, true, "done", 3},
        {"never done", AnswerTo(Purpose::Do, 408), kNever, true, "CLIENT_ANSWER_LOST", 5},
        {"never done, and the server says why", AnswerTo(Purpose::Do, 500, true), kNever, true, "E_BROKEN", 1},
        {"nobody can tell", AnswerTo(Purpose::Do, 408), 1, false, "CLIENT_ANSWER_LOST", 5},
        {"done, with an answer that cannot be read", AnswerTo(Purpose::Do, 200, true), 1, true, "done", 1},
        {"refused", AnswerTo(Purpose::Do, 409, true), 1, true, "E_BROKEN", 0},
        {"a question", AnswerTo(Purpose::Ask, 500, true), 1, true, "E_BROKEN", 0},
        {"refused for its token", refusalOf(Purpose::Do), kNever, true, "CLIENT_NOT_DONE", 2, 2},
        {"ordered on the other device", refusalOf(Purpose::Do), 1, true, "CLIENT_ANSWER_LOST", 1},
        {"an offer that may be another by now", refusalOf(Purpose::Deal), kNever, true, "CLIENT_NOT_DONE", 1},
    };
    struct Toast final : IErrorToast {
        void ShowErrorToast(const Localizable& text) override { Shown.push_back(text.Key); }
        std::vector<std::string> Shown;
    } toast;
    ManualClock time;
    for (const auto& [name, answer, doneAfter, canSee, told, looks, sent] : cases) {
        SCOPED_TRACE(name);
        OrderController controller(Cancellation);
        controller.DoneAfter = doneAfter;
        controller.CanSee = canSee;
        std::string seen;
        const auto following = controller.Order(answer).Subscribe([&](const SuccessOrError<std::string>& result) {
            seen = result.IsSuccess() ? result.Success() : result.Error().Message();
        });
        for (int second = 0; second < 25; ++second) {
            Frames.RunFrame();
            Frames.RunFrame();
            time.Advance(std::chrono::seconds(1));
        }
        EXPECT_EQ(seen, told);
        EXPECT_EQ(controller.Looks, looks);
        EXPECT_EQ(controller.Sent, sent);
        EXPECT_EQ(controller.Refreshed, told == "done" ? 1 : 0);
    }
    EXPECT_THAT(toast.Shown, IsEmpty()) << "who follows an order learns it from the result";
    OrderController abandoned(Cancellation);
    abandoned.Order(AnswerTo(Purpose::Do, 409, true));
    Frames.RunFrame();
    Frames.RunFrame();
    EXPECT_THAT(toast.Shown, ElementsAre("E_BROKEN"));
}

TEST_F(RequestBuilderTest, OptionsMapWhatWasRead) {
    ReactiveProperty<std::optional<SuccessOrError<std::int64_t>>> property;
    struct Numbers final : Controller {
        explicit Numbers(ICancellationTokenFactory& tokens)
            : Controller(tokens) {}
        using Controller::Request;
    } controller(Cancellation);
    const auto stream =
        controller
            .Request<SuccessOrError<std::int64_t>>([](std::stop_token) { return FromSync(Response(200, "[1,2,3]")); })
            .WithResponse(200,
                RequestOptions<std::vector<std::int64_t>, std::int64_t>{
                    .Map = [](const auto& list) { return std::int64_t(list.size()) * 2; }})
            .StoreAt(property)
            .Execute();
    EXPECT_EQ(property.Value()->Success(), 6);
}

TEST(RequestCollectionTest, EqualCallsShareOneResultUntilAWrite) {
    RequestCollection collection;
    using Result = SuccessOrError<>;
    const Subject<Result> first;
    const Subject<Result> merged;
    const Subject<Result> afterWrite;
    const Subject<Result> other;
    std::vector<std::string> seen;
    Lifetime lifetime;
    for (const auto& [name, subject] :
        {std::pair{std::string("first"), first}, {"merged", merged}, {"after", afterWrite}}) {
        subject
            .Subscribe([&seen, name](const Result&) { seen.push_back(name); },
                [&seen, name] { seen.push_back(name + " end"); })
            .AddTo(lifetime);
    }
    EXPECT_FALSE(collection.IsActive(first, "GetPlanet", std::int64_t{7}));
    EXPECT_TRUE(collection.IsActive(merged, "GetPlanet", std::int64_t{7}));
    EXPECT_FALSE(collection.IsActive(other, "GetPlanet", std::int64_t{8}));
    EXPECT_FALSE(collection.IsActive(other, "GetPlanet", std::int32_t{7}));
    collection.Invalidate();
    EXPECT_FALSE(collection.IsActive(afterWrite, "GetPlanet", std::int64_t{7}));
    EXPECT_EQ(collection.Count(), 4U);

    first.OnNext(Success{});
    first.OnCompleted();
    EXPECT_THAT(seen, testing::UnorderedElementsAre("first", "first end", "merged", "merged end"));
    EXPECT_EQ(collection.Count(), 3U);
    EXPECT_TRUE(collection.IsActive(merged, "GetPlanet", std::int64_t{7}));
}

}  // namespace
}  // namespace zorna
