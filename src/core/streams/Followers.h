#pragma once

#include <algorithm>
#include <memory>
#include <utility>
#include <vector>

#include "core/streams/Observable.h"

namespace zorna {

/// The observers of one hot stream. A value goes to those who follow when its delivery begins; followers may come and
/// go while it is delivered. One that fails keeps nobody else from being told: its failure is raised afterwards.
/// Delivery allocates nothing.
template <class T>
class Followers {
public:
    Followers() = default;
    Followers(const Followers&) = delete;
    Followers& operator=(const Followers&) = delete;
    /// Nobody will be told anything any more, so everybody lets go of what they hold.
    ~Followers() {
        for (const auto& follower : std::exchange(m_followers, {})) {
            follower->Dispose();
        }
    }

    bool HasAny() const {
        return std::ranges::any_of(m_followers, [](const auto& follower) { return !follower->IsDisposed(); });
    }

    Link Add(Observer<T> observer) { return Keep(std::move(observer)); }

    /// Adds an observer and delivers to it alone. When that fails it has never followed.
    template <class F>
    Link Add(Observer<T> observer, F deliver) {
        const auto follower = Keep(std::move(observer));
        const Publishing publishing(*this);
        try {
            follower->Run(deliver);
        } catch (...) {
            follower->Dispose();
            throw;
        }
        return follower;
    }

    template <class F>
    void Deliver(F deliver) {
        ForEach([&](Follower& follower) { follower.Run(deliver); });
    }

    /// The last delivery: everybody has left before being told.
    template <class F>
    void End(F deliver) {
        ForEach([&](Follower& follower) {
            follower.Run([&](const Observer<T>& observer) {
                follower.Dispose();
                deliver(observer);
            });
        });
    }

private:
    class Follower final : public Disposable {
    public:
        explicit Follower(Observer<T> observer)
            : m_observer(std::move(observer)) {}

        /// What the observer holds is let go at once, or when its running call returns.
        void Dispose() override {
            m_isDisposed = true;
            if (m_running == 0) {
                const auto released = std::exchange(m_observer, {});
            }
        }
        bool IsDisposed() const override { return m_isDisposed; }

        template <class F>
        void Run(F&& deliver) {
            if (m_isDisposed) {
                return;
            }
            const Running running(*this);
            deliver(std::as_const(m_observer));
        }

    private:
        struct Running {
            explicit Running(Follower& running)
                : follower(running) {
                ++follower.m_running;
            }
            Running(const Running&) = delete;
            Running& operator=(const Running&) = delete;
            ~Running() {
                if (--follower.m_running == 0 && follower.m_isDisposed) {
                    follower.Dispose();
                }
            }
            Follower& follower;
        };

        Observer<T> m_observer;
        int m_running = 0;
        bool m_isDisposed = false;
    };

    struct Publishing {
        explicit Publishing(Followers& publishing)
            : followers(publishing) {
            ++followers.m_publishing;
        }
        Publishing(const Publishing&) = delete;
        Publishing& operator=(const Publishing&) = delete;
        ~Publishing() { --followers.m_publishing; }
        Followers& followers;
    };

    template <class F>
    void ForEach(F tell) {
        const Publishing publishing(*this);
        detail::Failures failures;
        for (std::size_t i = 0, count = m_followers.size(); i < count; ++i) {
            try {
                tell(*m_followers[i]);
            } catch (...) {
                failures.Add(std::current_exception());
            }
        }
        failures.Raise();
    }

    std::shared_ptr<Follower> Keep(Observer<T> observer) {
        if (m_publishing == 0 && m_followers.size() == m_followers.capacity()) {
            std::erase_if(m_followers, [](const auto& follower) { return follower->IsDisposed(); });
        }
        return m_followers.emplace_back(std::make_shared<Follower>(std::move(observer)));
    }

    std::vector<std::shared_ptr<Follower>> m_followers;
    int m_publishing = 0;
};

}  // namespace zorna
