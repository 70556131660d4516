#pragma once

#include <functional>
#include <tuple>
#include <vector>

#include "core/streams/Observable.h"

namespace zorna {

/// Requests that follow a success and must have ended before its result is published. They start when it is invoked,
/// all at once.
class RequestContinuation {
public:
    using Streams = std::vector<Observable<Unit>>;

    RequestContinuation() = default;
    explicit RequestContinuation(std::function<Streams()> start)
        : m_start(std::move(start)) {}

    /// `onEnded` is called once every request has given its first result or has ended without one; at once when there
    /// are none.
    void Invoke(std::function<void()> onEnded) const;

private:
    std::function<Streams()> m_start;
};

namespace detail {

template <class T>
RequestContinuation::Streams AsUnits(const Observable<T>& stream) {
    return {stream.AsUnit()};
}
template <class... T>
RequestContinuation::Streams AsUnits(const std::tuple<T...>& streams) {
    return std::apply([](const auto&... stream) { return RequestContinuation::Streams{stream.AsUnit()...}; }, streams);
}
template <class T>
RequestContinuation::Streams AsUnits(const std::vector<Observable<T>>& streams) {
    RequestContinuation::Streams units;
    for (const auto& stream : streams) {
        units.push_back(stream.AsUnit());
    }
    return units;
}

}  // namespace detail

/// What follows: a function that starts one request, or several and returns their streams as a tuple or a list.
template <std::invocable F>
RequestContinuation Then(F start) {
    return RequestContinuation([start = std::move(start)] { return detail::AsUnits(start()); });
}

}  // namespace zorna
