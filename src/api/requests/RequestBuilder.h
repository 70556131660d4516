#pragma once

#include <algorithm>
#include <functional>
#include <optional>

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Fate.h"
#include "api/requests/PublishOrder.h"
#include "api/requests/RequestContinuation.h"
#include "api/responses/ErrorBodies.h"
#include "api/transport/IAsyncClient.h"
#include "core/results/Report.h"

namespace zorna {

/// What happens to the body of one status code: the map from what was read to what is published, the requests that
/// follow.
template <class Read, class Published = Read>
struct RequestOptions {
    std::function<Published(Read)> Map;
    RequestContinuation Continuation;
};

/// Stands for every status from 200 to 299 that has no line of its own.
inline constexpr std::int64_t kAnySuccess = 2;

/// One run of an operation: the steps that are the same whatever its result type.
class RequestRun : public std::enable_shared_from_this<RequestRun> {
public:
    virtual ~RequestRun() = default;

    /// Sends the request and sees it through to the one end of the operation's stream.
    void Start();

    struct Status {
        std::int64_t code;
        /// Reads the answer into the result.
        std::function<void(const ApiResponse&)> read;
        /// Takes the answer over in place of all other steps.
        std::function<void(const std::shared_ptr<ApiResponse>&)> handler;
        RequestContinuation continuation;
    };
    /// A status whose answer is read by a plain function. What is common to all result types is compiled only once.
    static Status Plain(std::int64_t code, RequestRun& run, void (*read)(RequestRun&, const ApiResponse&),
        RequestContinuation continuation);

    /// Whether a line says what a success means.
    bool HasSuccess() const { return FindSuccess() != nullptr; }

    std::function<ApiTask()> request;
    std::vector<Status> statuses;
    /// Callbacks that get the result: first the stores, and later those that may still change it.
    std::vector<std::function<void(void*)>> stores;
    std::vector<std::function<void(void*)>> onDone;
    std::string conversionError = "CONVERSION_ERROR";
    /// Looks at the server for what has become of an order. If it was done, the result is set by then.
    std::function<Observable<Fate>()> look;
    /// Expires with the controller, after which an answer touches nothing.
    std::weak_ptr<const void> owner;

protected:
    virtual void SetError(General::Error error) = 0;
    virtual void* Result() = 0;
    virtual void Publish() = 0;
    virtual void Complete() = 0;
    virtual bool IsFollowed() const = 0;
    bool IsOrder() const { return m_isOrder; }

private:
    const Status* FindSuccess() const;
    /// Runs the callbacks while the owner lives. One that fails is logged and keeps nobody else from the result.
    void RunEach(const std::vector<std::function<void(void*)>>& callbacks);
    /// Sends the request, and again when the player is back if a pause has cancelled it, while somebody follows it or a
    /// model is to keep the answer.
    ApiTask Ask();
    Task<> Run();
    Task<> Take(std::shared_ptr<ApiResponse> response);
    Task<> Report(std::shared_ptr<ApiResponse> response);
    /// Finds out what has become of an order whose answer does not say so, and tells it.
    Task<> Settle(std::shared_ptr<ApiResponse> response);
    /// The server has refused the order for its security token, so it goes out once more, unless it is done already.
    Task<> Repeat(std::shared_ptr<ApiResponse> response);
    /// Gives the result to all who wait for it, in the order that the builder promises.
    Task<> Conclude(RequestContinuation continuation);

    bool m_isOrder = false;
    bool m_isRepeated = false;
};

/// An operation of a controller, as one chain from the request to `Execute`: what an answer means, where the result is
/// kept, who is told. The type of the result says most of it: with 200 it is read as the success, and each error has a
/// status of its own. The chain only names what differs, and what follows. The stream of `Execute` carries one result
/// at the end of the next frame, or ends without one when a global handler took the answer or the request was
/// cancelled.
///
/// The order is always: stores, the requests that follow, on-done callbacks, the result.
template <class R>
class RequestBuilder {
public:
    RequestBuilder(std::function<ApiTask()> request, std::weak_ptr<const void> owner)
        : m_run(std::make_shared<Run>()) {
        m_run->request = std::move(request);
        m_run->owner = std::move(owner);
    }

    /// The answer with this code is read as T; a `Success` needs no body.
    template <class T>
    RequestBuilder WithResponse(std::int64_t code, RequestContinuation continuation = {}) {
        const auto read = [](RequestRun& run, const ApiResponse& response) {
            std::optional<R>& result = static_cast<Run&>(run).result;
            if constexpr (std::same_as<T, Success>) {
                result.emplace(Success());
            } else if (IsError<T> && response.HasNoBody()) {
                result.emplace(T());
            } else {
                result.emplace(response.GetOrThrow<T>());
            }
        };
        return Add(RequestRun::Plain(code, *m_run, read, std::move(continuation)));
    }
    template <class T, class Published>
    RequestBuilder WithResponse(std::int64_t code, RequestOptions<T, Published> options) {
        auto continuation = std::move(options.Continuation);
        return Add({code,
            [run = m_run.get(), map = std::move(options.Map)](const ApiResponse& response) {
                run->result.emplace(map(response.GetOrThrow<T>()));
            },
            {}, std::move(continuation)});
    }
    /// The handler alone deals with the answer and ends the stream.
    RequestBuilder WithResponse(
        std::int64_t code, std::function<void(const std::shared_ptr<ApiResponse>&, const Subject<R>&)> handler) {
        return Add({code, {}, [run = m_run.get(), handler = std::move(handler)](const auto& response) {
                        handler(response, run->subject);
                    }});
    }

    /// Keeps the result, whatever it is, in a model's property.
    template <class Property>
        requires requires(Property& property, const R& result) { property.SetValue(result); }
    RequestBuilder StoreAt(Property& property) {
        return StoreAt([&property](const R& result) { property.SetValue(result); });
    }
    RequestBuilder StoreAt(std::function<void(const R&)> store) {
        m_run->stores.emplace_back([store = std::move(store)](void* result) { store(*static_cast<const R*>(result)); });
        return *this;
    }
    /// Like `StoreAt`, unless a later request has been answered already.
    template <class Property>
        requires requires(Property& property, const R& result) { property.SetValue(result); }
    RequestBuilder StoreNewest(AnswersInOrder& answers, Property& property) {
        return StoreNewest(answers, [&property](const R& result) { property.SetValue(result); });
    }
    template <std::invocable<const R&> F>
    RequestBuilder StoreNewest(AnswersInOrder& answers, F store) {
        return StoreAt(answers.Newest(std::move(store)));
    }
    /// Called just before the result is published, which it may still change.
    RequestBuilder OnDone(std::function<void(R&)> callback) {
        m_run->onDone.emplace_back(
            [callback = std::move(callback)](void* result) { callback(*static_cast<R*>(result)); });
        return *this;
    }
    /// How to recognise an order that was carried out when its answer does not say so: `look` reads anew what shows it,
    /// and `judge` then says whether it is done, as a bool or a `Fate`, or finds the result that the answer would have
    /// had. It gets what `look` has read, if it wants to.
    ///
    ///     .RecognisedBy([this] { return UpdateBuddies(true); }, [=, this] { return !m_model.IsBuddy(playerId); })
    template <std::invocable Look, class Judge>
    RequestBuilder RecognisedBy(Look look, Judge judge) {
        m_run->look = [run = m_run.get(), look = std::move(look), judge = std::move(judge)] {
            return run->owner.expired() ? Observable<Fate>() : look().Map([run, judge](const auto& seen) {
                return run->owner.expired() || !HasSucceeded(seen) ? Fate::Unknown : run->Judge(judge, seen);
            });
        };
        return *this;
    }
    /// The error text of an answer that cannot be read.
    RequestBuilder WithConversionError(std::string text) {
        m_run->conversionError = std::move(text);
        return *this;
    }

    Observable<R> Execute(Subject<R> subject = {}) {
        ReadTheRest(static_cast<const R*>(nullptr));
        m_run->subject = subject;
        m_run->Start();
        return subject;
    }

private:
    struct Run final : RequestRun {
        void SetError(General::Error error) override { result.emplace(std::move(error)); }
        void* Result() override { return &*result; }
        void Publish() override { IsOrder() ? PublishOrder(subject, *result) : OnNextOnce(subject, *result); }
        void Complete() override { subject.OnCompleted(); }
        bool IsFollowed() const override { return subject.HasFollowers(); }

        template <class Judges, class Seen>
        Fate Judge(const Judges& judge, const Seen& seen) {
            if constexpr (std::invocable<const Judges&>) {
                return Take(judge());
            } else {
                return Take(judge(seen.Success()));
            }
        }
        template <class Found>
        Fate Take(Found found) {
            if constexpr (std::same_as<Found, Fate>) {
                if (found == Fate::Done) {
                    result.emplace(typename R::SuccessType());
                }
                return found;
            } else if constexpr (std::same_as<Found, bool>) {
                return Take(DoneIf(found));
            } else {
                if (found) {
                    result.emplace(std::move(*found));
                }
                return DoneIf(found.has_value());
            }
        }

        Subject<R> subject;
        std::optional<R> result;
    };
    template <class Seen>
    static bool HasSucceeded(const Seen& seen) {
        if constexpr (requires { seen.IsSuccess(); }) {
            return seen.IsSuccess();
        } else {
            return std::apply([](const auto&... each) { return (each.IsSuccess() && ...); }, seen);
        }
    }

    /// The status that an error type has by itself; 0 if it can stand for any answer.
    template <class E>
    static constexpr std::int64_t StatusOf() {
        if constexpr (std::derived_from<E, ErrorBody>) {
            return E::Status;
        } else {
            return 0;
        }
    }
    static constexpr bool AreDifferent(std::initializer_list<std::int64_t> statuses) {
        return std::ranges::all_of(
            statuses, [&](std::int64_t status) { return status == 0 || std::ranges::count(statuses, status) == 1; });
    }
    /// Adds a line for each status that the type of the result knows. The operation's own lines come first and count.
    template <class S, class... Errors>
    void ReadTheRest(const Report<S, Errors...>* /*result*/) {
        if constexpr (requires { sizeof(JsonForm<S>); } || std::same_as<S, Success>) {
            if (!m_run->HasSuccess()) {
                WithResponse<S>(std::same_as<S, Success> ? kAnySuccess : 200);
            }
        }
        static_assert(AreDifferent({StatusOf<Errors>()...}), "two errors of a result have the same status");
        (ReadError<Errors>(), ...);
    }
    template <class E>
    void ReadError() {
        if constexpr (StatusOf<E>() != 0) {
            WithResponse<E>(E::Status);
        }
    }

    RequestBuilder& Add(RequestRun::Status status) {
        m_run->statuses.push_back(std::move(status));
        return *this;
    }

    std::shared_ptr<Run> m_run;
};

}  // namespace zorna
