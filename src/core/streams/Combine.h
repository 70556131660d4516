#pragma once

#include <algorithm>
#include <optional>
#include <tuple>
#include <vector>

#include "core/streams/Observable.h"

namespace zorna {

/// All values of all streams, as they come. It completes with the last of them; a failure ends it.
template <class T>
Observable<T> Merge(std::vector<Observable<T>> streams) {
    return Observable<T>::Create([streams = std::move(streams)](const Observer<T>& observer) {
        if (streams.empty()) {
            observer.Complete();
        }
        const auto open = std::make_shared<std::size_t>(streams.size());
        std::vector<Link> links;
        for (const auto& stream : streams) {
            links.push_back(stream.Connect(Observer<T>{observer.OnNext, observer.OnError, [observer, open] {
                                                           if (--*open == 0) {
                                                               observer.Complete();
                                                           }
                                                       }}));
        }
        return JoinLinks(std::move(links));
    });
}

namespace detail {

/// The latest values of several streams, kept for `WhenAll`.
template <class... T>
struct Latest {
    using Tuple = std::tuple<T...>;
    Observer<Tuple> observer;
    std::tuple<std::optional<T>...> values;
    std::size_t open = sizeof...(T);

    template <std::size_t I, class Value>
    void Set(const Value& value) {
        std::get<I>(values) = value;
        std::apply(
            [this](const auto&... latest) {
                if ((latest.has_value() && ...)) {
                    observer.OnNext(Tuple(*latest...));
                }
            },
            values);
    }
    void End() {
        if (--open == 0) {
            observer.Complete();
        }
    }
};

}  // namespace detail

/// The latest values of all streams: first once each has one, then on every change. With streams of one result each
/// this is one tuple, when the last result arrives.
template <class... T>
Observable<std::tuple<T...>> WhenAll(const Observable<T>&... streams) {
    using Latest = detail::Latest<T...>;
    return Observable<std::tuple<T...>>::Create([streams...](Observer<std::tuple<T...>> observer) {
        auto latest = std::make_shared<Latest>();
        latest->observer = std::move(observer);
        return [&]<std::size_t... I>(std::index_sequence<I...>) {
            return JoinLinks({streams.Connect(Observer<T>{[latest](const T& value) { latest->template Set<I>(value); },
                [latest](const std::exception_ptr& error) { latest->observer.Fail(error); },
                [latest] { latest->End(); }})...});
        }
        (std::index_sequence_for<T...>());
    });
}

/// One signal for every value of any stream.
template <class... T>
Observable<Unit> WhenAny(const Observable<T>&... streams) {
    return Merge<Unit>({streams.AsUnit()...});
}

/// Whether any of the flags is true: first once every stream has a value, then on every change.
inline Observable<bool> CombineLatestValuesIsAnyTrue(std::vector<Observable<bool>> flags) {
    return Observable<bool>::Create([flags = std::move(flags)](Observer<bool> observer) {
        struct State {
            Observer<bool> observer;
            std::vector<std::optional<bool>> values;
            std::size_t open;
        };
        auto state = std::make_shared<State>(State{std::move(observer), {}, flags.size()});
        state->values.resize(flags.size());
        std::vector<Link> links;
        for (std::size_t i = 0; i < flags.size(); ++i) {
            links.push_back(flags[i].Connect(Observer<bool>{
                [state, i](bool value) {
                    state->values[i] = value;
                    if (std::ranges::all_of(state->values, [](const auto& latest) { return latest.has_value(); })) {
                        state->observer.OnNext(std::ranges::find(state->values, true) != state->values.end());
                    }
                },
                [state](const std::exception_ptr& error) { state->observer.Fail(error); },
                [state] {
                    if (--state->open == 0) {
                        state->observer.Complete();
                    }
                }}));
        }
        return JoinLinks(std::move(links));
    });
}

/// Subscribes a handler that takes the members of each tuple as separate arguments.
template <class... T, class F>
[[nodiscard]] Subscription SubscribeEach(const Observable<std::tuple<T...>>& stream, F handler) {
    return stream.Subscribe(
        [handler = std::move(handler)](const std::tuple<T...>& values) { std::apply(handler, values); });
}

}  // namespace zorna
