#pragma once

#include <functional>
#include <memory>
#include <stop_token>
#include <vector>

namespace zorna {

class EnableTrigger;
class Lifetime;

/// Something that runs until it is told to stop.
class Disposable {
public:
    virtual ~Disposable() = default;
    virtual void Dispose() = 0;
    virtual bool IsDisposed() const = 0;
};

/// The bare end of something that runs by itself, such as a stream's follower: whoever holds it can only end that
/// early.
using Link = std::shared_ptr<Disposable>;

/// A link that runs an action when it is disposed.
Link MakeLink(std::function<void()> dispose);
/// A link that disposes several.
Link JoinLinks(std::vector<Link> links);

/// The hold on what runs until it is told to stop: a followed stream, a timer, a handler. Copies share it, and it ends
/// with `Dispose` or with the last copy. So somebody has to keep it: a lifetime, an enabled screen, a token, or nobody
/// with `UntilItEnds`.
class [[nodiscard]] Subscription {
public:
    Subscription() = default;
    explicit Subscription(Link target);

    void Dispose() const;
    bool IsDisposed() const;

    const Subscription& AddTo(Lifetime& lifetime) const;
    /// Keeps the subscription until the token is cancelled. If that has happened already, it is disposed at once.
    const Subscription& AddTo(std::stop_token token) const;
    /// Keeps the subscription for one enable period of a screen component. Without a component it is disposed at once.
    const Subscription& WhileEnabled(EnableTrigger* component, std::function<void()> onDisable = {}) const;
    /// Lets it run to its own end. What it runs on stays alive for as long.
    void UntilItEnds() const;

private:
    struct Hold;
    std::shared_ptr<Hold> m_hold;
};

/// Subscriptions that end together with their owner.
class Lifetime {
public:
    Lifetime() = default;
    Lifetime(const Lifetime&) = delete;
    Lifetime& operator=(const Lifetime&) = delete;
    ~Lifetime() { Clear(); }

    void Add(Subscription subscription);
    void Clear();

private:
    std::vector<Subscription> m_subscriptions;
};

}  // namespace zorna
