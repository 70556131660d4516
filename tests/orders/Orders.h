#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/container/Container.h"
#include "core/streams/Observable.h"

namespace zorna::practice {
struct World;
}

namespace zorna {

/// How an order was told to the player: nothing after a success, or the key of the text that says why not.
using Told = std::optional<std::string>;

/// A function whose parameters are the services of the game that it needs.
template <class T>
class Step : public std::function<T(Container&)> {
public:
    Step() = default;
    template <class F>
    Step(F step)
        : Step(+step) {}
    template <class R, class... Services>
    Step(R (*step)(Services&...))
        : std::function<T(Container&)>([step](Container& game) { return Told(step(game.Get<Services>()...)); }) {}

private:
    template <class R>
    static T Told(const R& result) {
        if constexpr (std::same_as<T, Observable<zorna::Told>>) {
            return result.Map(
                [](const auto& each) { return each.IsSuccess() ? zorna::Told() : each.LocalizedError().Key; });
        } else if constexpr (std::same_as<T, Observable<Unit>>) {
            return result.AsUnit();
        } else {
            return result;
        }
    }
};

/// Something that the player can have done. The server's list of deeds tells how often it was.
struct Order {
    const char* Name;
    /// The order as the server knows it: "POST player/me/fleets".
    const char* Deed;
    Step<Observable<Told>> Give;
    /// Prepares what has to be there before.
    std::function<void(practice::World&)> Prepare = {};
    /// Reads what the player has to have seen before.
    Step<Observable<Unit>> Look = {};
    enum class Trace {
        /// The server shows whether it is done.
        Shown,
        /// The server does not show it, and the player is told so.
        None,
        /// Doing it twice changes nothing, so nobody has to know.
        Harmless,
    };
    Trace Leaves = Trace::Shown;
    /// A part of the body by which the order is told from questions of the same path.
    const char* With = "";
};

/// Every order that the client can give. A new one gets a line.
const std::vector<Order>& Orders();
const Order& OrderCalled(std::string_view name);

}  // namespace zorna
