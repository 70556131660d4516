/*
 * Passes what its owner sends to the followers in a state that all copies share. Each sending call
 * holds that state in a local pointer, since a follower may destroy the subject while it is being
 * told. The first `OnError` or `OnCompleted` sets `isCompleted`; later calls then do nothing, and
 * whoever connects is told at once how the stream ended.
 */
#pragma once

#include "core/streams/Followers.h"

namespace zorna {

/// A hot stream that its owner feeds. It keeps no value for later followers and ignores everything after its end.
/// Copies are the same stream.
template <class T>
class Subject : public Observable<T> {
public:
    Subject()
        : Subject(std::make_shared<State>()) {}

    void OnNext(const T& value) const {
        const auto state = m_state;
        if (!state->isCompleted) {
            state->followers.Deliver([&](const Observer<T>& observer) { observer.OnNext(value); });
        }
    }
    void OnError(const std::exception_ptr& error) const {
        const auto state = m_state;
        if (!std::exchange(state->isCompleted, true)) {
            // Stored before anybody is told: a follower that connects in answer finds
            // `isCompleted` set and needs the failure.
            state->error = error;
            state->followers.End([&](const Observer<T>& observer) { observer.Fail(error); });
        }
    }
    void OnCompleted() const {
        const auto state = m_state;
        if (!std::exchange(state->isCompleted, true)) {
            state->followers.End([](const Observer<T>& observer) { observer.Complete(); });
        }
    }
    bool IsCompleted() const { return m_state->isCompleted; }
    bool HasFollowers() const { return m_state->followers.HasAny(); }

private:
    struct State final : ObservableSource<T> {
        Link Connect(Observer<T> observer) override {
            if (!isCompleted) {
                return followers.Add(std::move(observer));
            }
            if (error) {
                observer.Fail(error);
            } else {
                observer.Complete();
            }
            // Joins nothing, so this link has nothing to end and counts as disposed.
            return JoinLinks({});
        }
        Followers<T> followers;
        std::exception_ptr error;
        bool isCompleted = false;
    };

    explicit Subject(std::shared_ptr<State> state)
        : Observable<T>(state)
        , m_state(std::move(state)) {}

    std::shared_ptr<State> m_state;
};

}  // namespace zorna
