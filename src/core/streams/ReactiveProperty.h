#pragma once

#include <concepts>
#include <forward_list>

#include "core/streams/Followers.h"

namespace zorna {

/// A value that tells its followers when it changes. A new follower first receives the current value; writing an equal
/// value tells nobody.
template <class T>
class ReactiveProperty : public Observable<T> {
public:
    ReactiveProperty()
        : ReactiveProperty(T{}) {}
    explicit ReactiveProperty(T value)
        : ReactiveProperty(std::make_shared<State>(std::move(value))) {}
    ReactiveProperty(const ReactiveProperty&) = delete;
    ReactiveProperty& operator=(const ReactiveProperty&) = delete;

    const T& Value() const { return m_state->values.front(); }
    const T* operator->() const { return &Value(); }

    void SetValue(T value) {
        if constexpr (std::equality_comparable<T>) {
            if (Value() == value) {
                return;
            }
        }
        SetValueAndNotify(std::move(value));
    }
    ReactiveProperty& operator=(T value) {
        SetValue(std::move(value));
        return *this;
    }
    /// Tells the followers even when the value is the same.
    void SetValueAndNotify(T value) {
        const auto state = m_state;
        state->Store(std::move(value));
        state->Publish();
    }
    /// Changes the value in place and tells the followers when the change returns true.
    template <std::predicate<T&> F>
    void Change(F change) {
        const auto state = m_state;
        if (state->viewing > 0) {
            state->values.push_front(T(Value()));
        }
        if (change(state->values.front())) {
            state->Publish();
        }
    }

private:
    struct State final : ObservableSource<T>, std::enable_shared_from_this<State> {
        explicit State(T value) { values.push_front(std::move(value)); }

        Link Connect(Observer<T> observer) override {
            const auto held = this->shared_from_this();
            const View view(*this);
            return followers.Add(
                std::move(observer), [this](const Observer<T>& added) { added.OnNext(values.front()); });
        }
        void Store(T value) {
            if (viewing == 0) {
                values.front() = std::move(value);
            } else {
                values.push_front(std::move(value));
            }
        }
        void Publish() {
            const View view(*this);
            followers.Deliver([this](const Observer<T>& observer) { observer.OnNext(values.front()); });
        }

        /// The current value, and behind it older ones that followers may still be looking at.
        std::forward_list<T> values;
        Followers<T> followers;
        int viewing = 0;
    };

    struct View {
        explicit View(State& viewed)
            : state(viewed) {
            ++state.viewing;
        }
        View(const View&) = delete;
        View& operator=(const View&) = delete;
        ~View() {
            if (--state.viewing == 0) {
                state.values.erase_after(state.values.begin(), state.values.end());
            }
        }
        State& state;
    };

    explicit ReactiveProperty(std::shared_ptr<State> state)
        : Observable<T>(state)
        , m_state(std::move(state)) {}

    std::shared_ptr<State> m_state;
};

}  // namespace zorna
