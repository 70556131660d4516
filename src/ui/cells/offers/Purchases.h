#pragma once

#include <set>

#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "planet/records/Cost.h"
#include "shop/records/ShopErrors.h"
#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

class ModalFactory;

/// Something that the player buys, on whatever screen.
struct Purchase {
    /// The name of what is offered, such as "class 2": as long as it is being bought, its buttons are busy, also those
    /// that are made meanwhile. "resources" holds "resources metal": each of them waits for the other.
    std::string Offer;
    /// What the player reads after the purchase; nothing where the screen shows it.
    Localizable Done;
    /// What the player is asked before; nothing where the button has said it all.
    std::optional<Localizable> Question;
    /// The price on the button that says yes.
    std::optional<Cost> Price;
    /// Asks the player whether he wants more Dide Zizara when the server says that there is too little.
    bool OffersStore = false;
};

/// Commands that cost something, seen through: each is sent once, goes on when its screen is left, and says how it
/// went. Where the player has paid in Dide Zizara without a question, the `PriceButton` shows for a moment that it is
/// bought.
///
///     m_purchases->Buy({"class 2", {"Class.Done"}, {{"Class.Question"}}, price}, [this] { return m_classes->...; });
class Purchases final : public ToldOperations {
public:
    Purchases(ModalFactory& modals, ToolTipController& toasts)
        : ToldOperations(toasts)
        , m_modals(modals) {}

    /// `send` begins the operation of a controller. `onDone` runs after a success.
    template <std::invocable Send>
    void Buy(const Purchase& purchase, Send send, std::function<void()> onDone = {}) {
        AskBefore(purchase, [this, purchase, send = std::move(send), onDone = std::move(onDone)] {
            return SeeThrough(purchase, [&] {
                return Tell(
                    send(),
                    [this, purchase, onDone](const auto&) {
                        m_toasts.ShowInfo(purchase.Done);
                        if (onDone) {
                            onDone();
                        }
                    },
                    [this, purchase](const auto& result) {
                        if (!purchase.OffersStore || !LacksDarkMatter(result) || !OfferStore()) {
                            m_toasts.ShowError(result);
                        }
                    });
            });
        });
    }

    /// Asks the player whether he wants more Dide Zizara. False when another question is open.
    bool OfferStore();

    /// The names of what is being bought.
    const ReactiveProperty<std::set<std::string>>& UnderWay() const { return m_underWay; }
    /// Whether this offer is being bought, or one that it holds, or one that holds it.
    bool IsUnderWay(const std::string& offer) const;
    /// The name of each offer that was bought without a question. It is told before the offer is free again.
    Observable<std::string> Bought() const { return m_bought; }

private:
    using Command = std::function<Observable<Unit>()>;
    static bool LacksDarkMatter(const ResourceShop::GamePlayError& refusal);
    template <class S, class... Errors>
    static bool LacksDarkMatter(const Report<S, Errors...>& result) {
        if constexpr ((std::same_as<Errors, ResourceShop::GamePlayError> || ...)) {
            const auto* refusal = result.template Get<ResourceShop::GamePlayError>();
            return refusal != nullptr && LacksDarkMatter(*refusal);
        } else {
            return false;
        }
    }
    void AskBefore(const Purchase& purchase, Command buy);
    Observable<Unit> SeeThrough(const Purchase& purchase, const Command& send);

    ModalFactory& m_modals;
    ReactiveProperty<std::set<std::string>> m_underWay;
    Subject<std::string> m_bought;
};

}  // namespace zorna
