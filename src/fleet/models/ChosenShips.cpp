#include "fleet/models/ChosenShips.h"

#include <algorithm>
#include <iterator>

#include "core/enums/Units.h"
#include "core/values/NumberExtensions.h"

namespace zorna {

std::int64_t ChosenShips::Get(ShipTypes type) const {
    const auto found = std::ranges::find(m_entries.Value(), type, &Ship::Type);
    return found != m_entries->end() ? found->Amount : 0;
}

std::int64_t ChosenShips::Total() const {
    std::int64_t total = 0;
    for (const Ship& ship : m_entries.Value()) {
        total = NumberExtensions::SaturatingAdd(total, ship.Amount);
    }
    return total;
}

std::vector<Ship> ChosenShips::ForRequest() const {
    std::vector<zorna::Ship> ships;
    std::ranges::transform(m_entries.Value(), std::back_inserter(ships),
        [](const Ship& ship) { return zorna::Ship{static_cast<std::int64_t>(ship.Type), ship.Amount}; });
    return ships;
}

void ChosenShips::Set(ShipTypes type, std::int64_t amount) {
    if (type == ShipTypes::Unknown || amount < 0) {
        return;
    }
    List ships = m_entries.Value();
    const auto chosen = std::ranges::find(ships, type, &Ship::Type);
    if (amount == 0) {
        std::erase_if(ships, [type](const Ship& ship) { return ship.Type == type; });
    } else if (chosen != ships.end()) {
        chosen->Amount = amount;
    } else {
        ships.push_back({type, amount});
    }
    m_entries = std::move(ships);
}

void ChosenShips::Set(const std::vector<zorna::Ship>& ships) {
    for (const zorna::Ship& ship : ships) {
        Set(static_cast<ShipTypes>(ship.TechnologyId), ship.Amount.value_or(0));
    }
}

}  // namespace zorna
