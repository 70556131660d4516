#pragma once

#include <map>
#include <utility>

#include "api/interceptors/NotSent.h"
#include "api/requests/Fate.h"
#include "api/requests/PublishOrder.h"
#include "core/results/Error.h"
#include "core/streams/FirstOrNone.h"

namespace zorna {

/// Gives orders whose price the request does not name, and only as the player has seen them: `read` looks at the offer
/// anew, and while what it finds `isSame`, `order` begins the operation for the stream that it gets. Else the player
/// reads that the price has changed, and decides again. Their requests are a `Deal`. When another device has used up
/// the token of one, nothing was done, and it begins anew with a look. What has not gone out after two minutes, which
/// is long enough for slow answers, never does: by then the player has other plans.
///
///     return m_orders.Give<BuyItemResponse>(itemId, [this] { return UpdateShopItems(); }, isSame,
///         [=, this](const auto& result) { Request<BuyItemResponse>(...).Execute(result); });
class OrdersAsShown {
public:
    /// `refresh` reads what the player has. Whatever has changed the price may have cost him something. `planet` is the
    /// one that he sees.
    explicit OrdersAsShown(std::function<void()> refresh, std::function<std::int64_t()> planet = {})
        : m_refresh(std::move(refresh))
        , m_planet(std::move(planet)) {}

    /// Of what has the same name, one is ordered at a time.
    template <class R, std::invocable Read, class Same, std::invocable<const Subject<R>&> Order>
    Observable<R> Give(const std::string& name, Read read, Same isSame, Order order) {
        return Give<R>(
            name, std::move(read), [] { return true; }, std::move(isSame), std::move(order));
    }
    /// For what is done on the current planet: nothing is ordered once the player has gone to another one.
    template <class R, std::invocable Read, class Same, std::invocable<const Subject<R>&> Order>
    Observable<R> GiveHere(const std::string& name, Read read, Same isSame, Order order) {
        const auto isHere = [planet = m_planet, shown = m_planet()] { return planet() == shown; };
        return Give<R>(name, std::move(read), isHere, std::move(isSame), std::move(order));
    }

private:
    template <class R, std::invocable Read, std::predicate Here, class Same, std::invocable<const Subject<R>&> Order>
    Observable<R> Give(const std::string& name, Read read, Here isHere, Same isSame, Order order) {
        Last& last = m_last[name];
        if (last.HasEnded && !last.HasEnded()) {
            return AtEndOfFrame<R>(General::Error("CLIENT_ORDER_UNDER_WAY"));
        }
        const Subject<R> result;
        last.HasEnded = [result] { return result.IsCompleted(); };
        const auto whyNot = [isHere = std::move(isHere), tapped = Clock::Current().UtcNow()] {
            const bool isOld = Clock::Current().UtcNow() - tapped >= 2 * kStillMeant;
            return !isHere() ? "CLIENT_OTHER_PLANET" : isOld ? "CLIENT_NOT_DONE" : nullptr;
        };
        Begin(result, std::move(read), whyNot, std::move(isSame), std::move(order), last, true);
        return result;
    }

    /// Of the orders with one name.
    struct Last {
        std::function<bool()> HasEnded;
        /// Its answer was lost, and nothing seemed to be done.
        bool IsLost = false;
    };

    template <class R, class Read, class Same, class Order>
    void Begin(const Subject<R>& result, Read read, std::function<const char*()> whyNot, Same isSame, Order order,
        Last& last, bool isFirst) {
        FirstOrNone(read())
            .Subscribe([=, this, &last](const auto& now) {
                if (!now) {
                    result.OnCompleted();
                } else if (const char* reason = whyNot(); reason != nullptr) {
                    Refuse(result, reason);
                } else if (!now->IsSuccess()) {
                    Refuse(result, now->LocalizedError().Key);
                } else if (!isSame(now->Success())) {
                    m_refresh();
                    Refuse(result, "Error.BuildList.PriceChanged");
                } else {
                    const Subject<R> given;
                    FirstOrNone(given)
                        .Subscribe([=, this, &last](const std::optional<R>& told) {
                            const std::string problem = told && !told->IsSuccess() ? told->LocalizedError().Key : "";
                            const bool wasLost = std::exchange(last.IsLost, problem == "CLIENT_NOT_DONE");
                            if (!told) {
                                result.OnCompleted();
                            } else if (problem == kOrderedElsewhere && wasLost) {
                                // The one before has arrived after all, and has used up the token of this one.
                                Refuse(result, "CLIENT_ANSWER_LOST");
                            } else if (problem == kOrderedElsewhere && isFirst) {
                                Begin(result, read, whyNot, isSame, order, last, false);
                            } else {
                                PublishOrder(result, *told);
                            }
                        })
                        .AddTo(m_lifetime);
                    order(given);
                }
            })
            .AddTo(m_lifetime);
    }

    template <class R>
    static void Refuse(const Subject<R>& result, const std::string& reason) {
        PublishOrder(result, R(General::Error(reason)));
    }

    std::function<void()> m_refresh;
    std::function<std::int64_t()> m_planet;
    std::map<std::string, Last> m_last;
    Lifetime m_lifetime;
};

}  // namespace zorna
