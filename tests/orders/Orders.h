#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/streams/Observable.h"

namespace zorna::practice {
struct World;
}

namespace zorna {

struct Bridge;

/// How an order was told to the player: nothing after a success, or the key of the text that says why not.
using Told = std::optional<std::string>;

/// Something that the player can have done. The server's list of deeds tells how often it was.
struct Order {
    const char* Name;
    /// As the server knows it: "POST player/me/fleets".
    const char* Deed;
    std::function<Observable<Told>(const Bridge&)> Give;
    /// What has to be there before.
    std::function<void(practice::World&)> Prepare = {};
    /// What the player has to have seen before.
    std::function<Observable<Unit>(const Bridge&)> Look = {};
    enum class Trace {
        /// The server shows whether it is done.
        Shown,
        /// It does not, and the player is told so.
        None,
        /// Doing it twice changes nothing.
        Harmless,
    };
    Trace Leaves = Trace::Shown;
    /// In its body, where questions have the same path.
    const char* With = "";
};

/// Every order that the client can give. A new one gets a line.
const std::vector<Order>& Orders();
const Order& OrderCalled(std::string_view name);

}  // namespace zorna
