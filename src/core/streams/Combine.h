#pragma once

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
        const Observer<T> each{observer.OnNext, observer.OnError, detail::AtCall(streams.size(), observer.OnCompleted)};
        std::vector<Link> links;
        for (const auto& stream : streams) {
            links.push_back(stream.Connect(each));
        }
        return JoinLinks(std::move(links));
    });
}

/// The latest values of all streams: first once each has one, then on every change. With streams of one result each
/// this is one tuple, when the last result arrives.
template <class... T>
Observable<std::tuple<T...>> WhenAll(const Observable<T>&... streams) {
    using Tuple = std::tuple<T...>;
    return Observable<Tuple>::Create([streams...](const Observer<Tuple>& observer) {
        const auto tell = [onNext = observer.OnNext](const std::optional<T>&... latest) {
            if ((latest.has_value() && ...)) {
                onNext(Tuple(*latest...));
            }
        };
        const auto latest = std::make_shared<std::tuple<std::optional<T>...>>();
        const auto end = detail::AtCall(sizeof...(T), observer.OnCompleted);
        return [&]<std::size_t... I>(std::index_sequence<I...>) {
            return JoinLinks({streams.Connect(Observer<T>{[latest, tell](const T& value) {
                                                              std::get<I>(*latest) = value;
                                                              std::apply(tell, *latest);
                                                          },
                observer.OnError, end})...});
        }(std::index_sequence_for<T...>());
    });
}

/// One signal for every value of any stream.
template <class... T>
Observable<Unit> WhenAny(const Observable<T>&... streams) {
    return Merge<Unit>({streams.AsUnit()...});
}

/// Whether any of the flags is true: first once every stream has a value, then on every change.
Observable<bool> CombineLatestValuesIsAnyTrue(std::vector<Observable<bool>> flags);

/// Subscribes a handler that takes the members of each tuple as separate arguments.
template <class... T, class F>
[[nodiscard]] Subscription SubscribeEach(const Observable<std::tuple<T...>>& stream, F handler) {
    return stream.Subscribe(
        [handler = std::move(handler)](const std::tuple<T...>& values) { std::apply(handler, values); });
}

}  // namespace zorna
