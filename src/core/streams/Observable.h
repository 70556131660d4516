#pragma once

#include <concepts>
#include <exception>
#include <functional>
#include <memory>
#include <type_traits>
#include <utility>

#include "core/collections/Nullable.h"
#include "core/streams/Run.h"
#include "core/streams/Subscription.h"

namespace zorna {

/// The value of streams that only signal.
struct Unit {
    bool operator==(const Unit&) const = default;
};

template <class T>
struct Observer {
    std::function<void(const T&)> OnNext;
    std::function<void(std::exception_ptr)> OnError;
    std::function<void()> OnCompleted;

    /// Without a failure handler a failure is raised to the code that delivered it.
    void Fail(const std::exception_ptr& error) const {
        if (!OnError) {
            std::rethrow_exception(error);
        }
        OnError(error);
    }
    void Complete() const {
        if (OnCompleted) {
            OnCompleted();
        }
    }
};

template <class T>
class ObservableSource {
public:
    virtual ~ObservableSource() = default;
    virtual Link Connect(Observer<T> observer) = 0;
};

/// A stream of values that ends with completion or with a failure. It is a light handle: copy it freely. The default
/// one is empty and ends at once.
template <class T>
class Observable {
public:
    using Value = T;

    Observable() = default;
    explicit Observable(std::shared_ptr<ObservableSource<T>> source)
        : m_source(std::move(source)) {}
    /// A stream whose followers are connected by a function from an observer to its link. What the link holds is kept
    /// until the stream ends or its follower leaves.
    template <std::invocable<Observer<T>> F>
    static Observable Create(F connect);

    [[nodiscard]] Subscription Subscribe(Observer<T> observer) const {
        return Subscription(Connect(std::move(observer)));
    }
    template <std::invocable<const T&> F>
    [[nodiscard]] Subscription Subscribe(F onNext, std::function<void()> onCompleted = {}) const {
        return Subscribe(Observer<T>{std::move(onNext), {}, std::move(onCompleted)});
    }
    /// The first value only; completion follows it, or comes alone when there is no value.
    template <std::invocable<const T&> F>
    [[nodiscard]] Subscription SubscribeOnce(F onNext, std::function<void()> onCompleted = {}) const {
        return Take(1).Subscribe(std::move(onNext), std::move(onCompleted));
    }
    template <std::invocable<const T&> F>
    [[nodiscard]] Subscription SubscribeOnce(
        F onNext, std::function<void(std::exception_ptr)> onError, std::function<void()> onCompleted) const {
        return Take(1).Subscribe(Observer<T>{std::move(onNext), std::move(onError), std::move(onCompleted)});
    }
    /// Runs an action at the end of the stream, whatever its values were.
    [[nodiscard]] Subscription OnEnd(std::function<void()> ended) const {
        return Subscribe([](const T&) {}, std::move(ended));
    }

    template <class F>
    auto Map(F map) const -> Observable<std::decay_t<std::invoke_result_t<F, const T&>>>;
    template <class F>
    Observable Filter(F keep) const;
    Observable Take(std::size_t count) const;
    /// Each value with the one before it; the first comes with a default.
    Observable<std::pair<T, T>> WithPrevious() const;
    Observable<Unit> AsUnit() const {
        return Map([](const T&) { return Unit{}; });
    }

    /// Drops absent values: empty optionals and pointers.
    Observable NotNull() const;
    /// Drops empty texts and sequences.
    Observable NotEmpty() const {
        return Filter([](const T& value) { return !value.empty(); });
    }
    Observable WhenTrue() const {
        return Filter([](bool value) { return value; });
    }
    Observable WhenFalse() const {
        return Filter([](bool value) { return !value; });
    }

    /// Follows the stream for an operator. Nobody has to hold the link, which ends this early.
    Link Connect(Observer<T> observer) const {
        if (m_source) {
            return m_source->Connect(std::move(observer));
        }
        observer.Complete();
        return JoinLinks({});
    }

protected:
    std::shared_ptr<ObservableSource<T>> m_source;
};

namespace detail {

template <class T, class F>
Observable<T> FromConnect(F connect) {
    class Source final : public ObservableSource<T> {
    public:
        explicit Source(F function)
            : m_connect(std::move(function)) {}
        Link Connect(Observer<T> observer) override { return m_connect(std::move(observer)); }

    private:
        F m_connect;
    };
    // `new` in place of make_shared, which would take longer to compile for each kind of source.
    ObservableSource<T>* source = new Source(std::move(connect));
    return Observable<T>(std::shared_ptr<ObservableSource<T>>(source));
}

/// The run of an observer that wants some values or all.
template <class T>
class ObserverRun final : public Run {
public:
    ObserverRun(Observer<T> observer, std::size_t values)
        : Run(values, std::move(observer.OnError), std::move(observer.OnCompleted))
        , m_onNext(std::move(observer.OnNext)) {}

    Link Follow(const Observable<T>& source) {
        const auto next = [run = std::static_pointer_cast<ObserverRun>(shared_from_this())](const T& value) {
            std::shared_ptr(run)->Next(value);
        };
        try {
            return Keep(source.Connect({next, FailFromSource(), CompleteFromSource()}));
        } catch (...) {
            Dispose();
            throw;
        }
    }

private:
    void Next(const T& value) {
        if (IsOver()) {
            return;
        }
        if (!CountDown()) {
            m_onNext(value);
            return;
        }
        Failures failures;
        try {
            m_onNext(value);
        } catch (...) {
            failures.Add(std::current_exception());
        }
        CompleteAfterLast();
        failures.Raise();
    }

    std::function<void(const T&)> m_onNext;
};

}  // namespace detail

template <class T>
template <std::invocable<Observer<T>> F>
Observable<T> Observable<T>::Create(F connect) {
    return detail::FromConnect<T>(std::move(connect)).Take(detail::Run::kUntilTheEnd);
}

template <class T>
Observable<T> Observable<T>::Take(std::size_t count) const {
    return detail::FromConnect<T>([source = *this, count](Observer<T> observer) {
        return std::make_shared<detail::ObserverRun<T>>(std::move(observer), count)->Follow(source);
    });
}

template <class T>
template <class F>
auto Observable<T>::Map(F map) const -> Observable<std::decay_t<std::invoke_result_t<F, const T&>>> {
    using R = std::decay_t<std::invoke_result_t<F, const T&>>;
    return detail::FromConnect<R>([source = *this, map = std::move(map)](Observer<R> observer) {
        return source.Connect(
            Observer<T>{[onNext = std::move(observer.OnNext), map](const T& value) { onNext(std::invoke(map, value)); },
                std::move(observer.OnError), std::move(observer.OnCompleted)});
    });
}

template <class T>
template <class F>
Observable<T> Observable<T>::Filter(F keep) const {
    return detail::FromConnect<T>([source = *this, keep = std::move(keep)](Observer<T> observer) {
        observer.OnNext = [onNext = std::move(observer.OnNext), keep](const T& value) {
            if (std::invoke(keep, value)) {
                onNext(value);
            }
        };
        return source.Connect(std::move(observer));
    });
}

template <class T>
Observable<std::pair<T, T>> Observable<T>::WithPrevious() const {
    return detail::FromConnect<std::pair<T, T>>([source = *this](Observer<std::pair<T, T>> observer) {
        auto previous = std::make_shared<T>();
        return source
            .Map([previous](const T& value) { return std::pair<T, T>(std::exchange(*previous, value), value); })
            .Connect(std::move(observer));
    });
}

template <class T>
Observable<T> Observable<T>::NotNull() const {
    return Filter([](const T& value) {
        if constexpr (Nullable<T>) {
            return static_cast<bool>(value);
        } else {
            return true;
        }
    });
}

}  // namespace zorna
