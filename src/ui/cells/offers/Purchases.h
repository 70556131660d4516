#pragma once

#include <set>

#include "core/streams/ReactiveProperty.h"
#include "planet/records/Cost.h"
#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

class ModalFactory;

/// What is bought, on whatever screen.
struct Purchase {
    /// Names what is offered, such as "class 2": as long as it is being bought, its buttons are busy, also those that
    /// are made meanwhile.
    std::string Offer;
    /// What the player reads when it is done.
    Localizable Done;
    /// What the player is asked before; nothing where the button has said it all.
    std::optional<Localizable> Question;
    /// Stands on the button that says yes.
    std::optional<Cost> Price;
};

/// Commands that cost something, seen through: each is sent once, goes on when its screen is left, and says how it
/// went.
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
                return Tell(send(), [this, purchase, onDone](const auto&) {
                    m_toasts.ShowInfo(purchase.Done);
                    if (onDone) {
                        onDone();
                    }
                });
            });
        });
    }

    /// The names of what is being bought.
    const ReactiveProperty<std::set<std::string>>& UnderWay() const { return m_underWay; }

private:
    using Command = std::function<Observable<Unit>()>;
    void AskBefore(const Purchase& purchase, Command buy);
    Observable<Unit> SeeThrough(const Purchase& purchase, const Command& send);

    ModalFactory& m_modals;
    ReactiveProperty<std::set<std::string>> m_underWay;
};

}  // namespace zorna
