#pragma once

#include <map>
#include <utility>

#include "api/interceptors/NotSent.h"
#include "api/requests/PublishOrder.h"
#include "core/results/Error.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/ICancellationTokenFactory.h"

namespace zorna {

/// Gives orders whose price the request does not name, and only as the player has seen them: `read` looks at the offer
/// anew, and while what it finds `isSame`, `order` begins the operation for the stream that it gets. Else the player
/// reads that the price has changed, and decides again. Their requests are a `Deal`.
///
///     return m_orders.Give<BuyItemResponse>(itemId, [this] { return UpdateShopItems(); }, isSame,
///         [=, this](const auto& result) { Request<BuyItemResponse>(...).Execute(result); });
class OrdersAsShown {
public:
    /// `refresh` reads what the player has, once a price has changed: whatever changed it may have cost him something.
    /// `planet` is the one that he sees.
    explicit OrdersAsShown(const ICancellationTokenFactory& tokens, std::function<void()> refresh,
        std::function<std::int64_t()> planet = {})
        : m_tokens(tokens)
        , m_refresh(std::move(refresh))
        , m_planet(std::move(planet)) {}

    /// Only one order with the same name is under way at a time.
    template <class R, std::invocable Read, class Same, std::invocable<const Subject<R>&> Order>
    Observable<R> Give(const std::string& name, Read read, Same isSame, Order order) {
        return Give<R>(name, std::move(read), [] { return true; }, std::move(isSame), std::move(order));
    }
    /// For orders on the current planet, which are not sent once the player has gone to another one.
    template <class R, std::invocable Read, class Same, std::invocable<const Subject<R>&> Order>
    Observable<R> GiveHere(const std::string& name, Read read, Same isSame, Order order) {
        const auto isHere = [planet = m_planet, shown = m_planet()] { return planet() == shown; };
        return Give<R>(name, std::move(read), isHere, std::move(isSame), std::move(order));
    }

private:
    template <class R, std::invocable Read, std::predicate Here, class Same, std::invocable<const Subject<R>&> Order>
    Observable<R> Give(const std::string& name, Read read, Here isHere, Same isSame, Order order) {
        std::function<bool()>& hasEnded = m_hasEnded[name];
        if (hasEnded && !hasEnded()) {
            return AtEndOfFrame<R>(General::Error("CLIENT_ORDER_UNDER_WAY"));
        }
        const Subject<R> result;
        hasEnded = [result] { return result.IsCompleted(); };
        const auto refuse = [result](const std::string& reason) { PublishOrder(result, R(General::Error(reason))); };
        FirstOrNone(read())
            .Subscribe([=, this, tapped = Clock::Current().UtcNow(), look = m_tokens.Hold()](const auto& now) {
                if (!now) {
                    result.OnCompleted();
                } else if (!isHere()) {
                    refuse("CLIENT_OTHER_PLANET");
                } else if (Clock::Current().UtcNow() - tapped > kBeforeSending) {
                    refuse("CLIENT_NOT_DONE");
                } else if (!now->IsSuccess()) {
                    refuse(now->LocalizedError().Key);
                } else if (!isSame(now->Success())) {
                    m_refresh();
                    refuse("Error.BuildList.PriceChanged");
                } else {
                    order(result);
                }
            })
            .AddTo(m_lifetime);
        return result;
    }

    const ICancellationTokenFactory& m_tokens;
    std::function<void()> m_refresh;
    std::function<std::int64_t()> m_planet;
    /// Whether the last order with each name has ended.
    std::map<std::string, std::function<bool()>> m_hasEnded;
    Lifetime m_lifetime;
};

}  // namespace zorna
