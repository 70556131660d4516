#pragma once

#include "core/streams/FollowerList.h"
#include "core/streams/Observable.h"

namespace zorna {

/// The observers of one hot stream. A value goes to those who follow when its delivery begins; followers may come and
/// go while it is delivered. One that fails keeps nobody else from being told: its failure is raised afterwards.
/// Delivery allocates nothing.
template <class T>
class Followers : public detail::FollowerList {
public:
    Link Add(Observer<T> observer) {
        auto follower = std::make_shared<Follower>(std::move(observer));
        FollowerList::Add(follower);
        return follower;
    }

    /// Adds an observer and delivers to it alone. When that fails it has never followed.
    template <class F>
    Link Add(Observer<T> observer, F deliver) {
        const Link follower = Add(std::move(observer));
        try {
            TellOne(static_cast<Follower&>(*follower), &Call<F>, &deliver);
        } catch (...) {
            follower->Dispose();
            throw;
        }
        return follower;
    }

    template <class F>
    void Deliver(F deliver) {
        TellAll(&Call<F>, &deliver);
    }

    /// Delivers for the last time: everybody has left the list before being told.
    template <class F>
    void End(F deliver) {
        TellAll(
            [](detail::Follower& follower, void* news) {
                follower.Dispose();
                Call<F>(follower, news);
            },
            &deliver);
    }

private:
    struct Follower final : detail::Follower {
        explicit Follower(Observer<T> follower)
            : observer(std::move(follower)) {}
        void Release() override { const auto released = std::exchange(observer, {}); }
        Observer<T> observer;
    };

    template <class F>
    static void Call(detail::Follower& follower, void* deliver) {
        (*static_cast<F*>(deliver))(std::as_const(static_cast<Follower&>(follower).observer));
    }
};

}  // namespace zorna
