/*
 * Decides how long something runs and ends it through its link. Copies of a `Subscription` share
 * one `Hold`; `Dispose` or the loss of the last copy takes the link out of `target` and disposes
 * it, and an empty `target` counts as disposed. A lifetime or a token keeps the thing running by
 * storing a copy.
 */
#include "core/streams/Subscription.h"

#include <algorithm>
#include <list>
#include <optional>
#include <utility>

#include "core/streams/EnableTrigger.h"

namespace zorna {
namespace {

class Action final : public Disposable {
public:
    explicit Action(std::function<void()> dispose)
        : m_dispose(std::move(dispose)) {}
    void Dispose() override {
        // Taken out before it runs, so that a nested `Dispose` does nothing and its captures live
        // until it returns.
        if (auto dispose = std::exchange(m_dispose, nullptr)) {
            dispose();
        }
    }
    bool IsDisposed() const override { return !m_dispose; }

private:
    std::function<void()> m_dispose;
};

class Joined final : public Disposable {
public:
    explicit Joined(std::vector<Link> links)
        : m_links(std::move(links)) {}
    void Dispose() override {
        for (const auto& link : std::exchange(m_links, {})) {
            link->Dispose();
        }
    }
    bool IsDisposed() const override {
        return std::ranges::all_of(m_links, [](const Link& link) { return link->IsDisposed(); });
    }

private:
    std::vector<Link> m_links;
};

/// A subscription that a token holds. The list owns it, so that a token that is never cancelled loses nothing.
struct TokenHold {
    Subscription subscription;
    // A stop callback cannot be moved, so it is built in place inside a list node. Declared last,
    // it is unregistered before the subscription goes.
    std::optional<std::stop_callback<std::function<void()>>> onCancel;
};

std::list<TokenHold>& TokenHolds() {
    static std::list<TokenHold> holds;
    return holds;
}

}  // namespace

Link MakeLink(std::function<void()> dispose) { return std::make_shared<Action>(std::move(dispose)); }

Link JoinLinks(std::vector<Link> links) {
    std::erase(links, nullptr);
    return std::make_shared<Joined>(std::move(links));
}

struct Subscription::Hold {
    explicit Hold(Link disposable)
        : target(std::move(disposable)) {}
    Hold(const Hold&) = delete;
    Hold& operator=(const Hold&) = delete;
    ~Hold() { Dispose(); }
    void Dispose() {
        if (auto disposable = std::exchange(target, nullptr)) {
            disposable->Dispose();
        }
    }
    Link target;
};

Subscription::Subscription(Link target)
    : m_hold(std::make_shared<Hold>(std::move(target))) {}

void Subscription::Dispose() const {
    // The copy keeps the hold alive if disposing destroys this subscription.
    if (auto hold = m_hold) {
        hold->Dispose();
    }
}

bool Subscription::IsDisposed() const { return !m_hold || !m_hold->target || m_hold->target->IsDisposed(); }

const Subscription& Subscription::AddTo(Lifetime& lifetime) const {
    lifetime.Add(*this);
    return *this;
}

const Subscription& Subscription::AddTo(std::stop_token token) const {
    if (token.stop_requested()) {
        Dispose();
        return *this;
    }
    auto& holds = TokenHolds();
    holds.remove_if([](const TokenHold& hold) { return hold.subscription.IsDisposed(); });
    auto& hold = holds.emplace_back();
    hold.subscription = *this;
    // Cancelling only disposes; the entry stays until the sweep of a later call removes it.
    hold.onCancel.emplace(std::move(token), [subscription = *this] { subscription.Dispose(); });
    return *this;
}

const Subscription& Subscription::WhileEnabled(EnableTrigger* component, std::function<void()> onDisable) const {
    if (component == nullptr) {
        Dispose();
    } else {
        component->Keep(*this, std::move(onDisable));
    }
    return *this;
}

void Subscription::UntilItEnds() const {
    if (m_hold) {
        // Dropped, not disposed, so `~Hold` finds nothing to end. This holds for all copies: none
        // can stop it any more, and `IsDisposed` is true.
        m_hold->target.reset();
    }
}

void Lifetime::Add(Subscription subscription) {
    if (m_subscriptions.size() == m_subscriptions.capacity()) {
        // Swept only when full: with 4 of 4 places taken and 2 ended, 2 are left and the new one
        // fits without growth.
        std::erase_if(m_subscriptions, [](const Subscription& held) { return held.IsDisposed(); });
    }
    m_subscriptions.push_back(std::move(subscription));
}

void Lifetime::Clear() {
    // Emptied first, as ending one may add another; that one stays for the next `Clear`.
    const auto ending = std::exchange(m_subscriptions, {});
    std::ranges::for_each(ending, &Subscription::Dispose);
}

}  // namespace zorna
