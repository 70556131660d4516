#pragma once

#include "core/streams/Observable.h"

namespace zorna {

/// The stream of what is known or done at once: one value for each follower.
template <class T>
Observable<T> Just(T value) {
    return Observable<T>::Create([value = std::move(value)](const Observer<T>& observer) {
        observer.OnNext(value);
        observer.Complete();
        return JoinLinks({});
    });
}

}  // namespace zorna
