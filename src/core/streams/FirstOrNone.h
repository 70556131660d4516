#pragma once

#include <optional>

#include "core/streams/Observable.h"

namespace zorna {

/// One value in every case: the first of a stream, or nothing when it ends without one.
template <class T>
Observable<std::optional<T>> FirstOrNone(const Observable<T>& stream) {
    return Observable<std::optional<T>>::Create([first = stream.Take(1)](Observer<std::optional<T>> observer) {
        const auto next = std::make_shared<Observer<std::optional<T>>>(std::move(observer));
        const auto hasValue = std::make_shared<bool>(false);
        return first.Connect(Observer<T>{[next, hasValue](const T& value) {
                                             *hasValue = true;
                                             next->OnNext(value);
                                         },
            [next](const std::exception_ptr& error) { next->Fail(error); },
            [next, hasValue] {
                if (!*hasValue) {
                    next->OnNext(std::nullopt);
                }
                next->Complete();
            }});
    });
}

}  // namespace zorna
