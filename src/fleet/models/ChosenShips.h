#pragma once

#include "api/records/TechnologyAmounts.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

enum class ShipTypes;

/// The ships that a fleet is made of, in the order in which they were chosen.
class ChosenShips {
public:
    struct Ship {
        ShipTypes Type{};
        std::int64_t Amount = 0;
        bool operator==(const Ship&) const = default;
    };
    using List = std::vector<Ship>;

    const ReactiveProperty<List>& Entries() const { return m_entries; }
    /// 0 of a type that was not chosen.
    std::int64_t Get(ShipTypes type) const;
    /// The number of ships of all types.
    std::int64_t Total() const;
    bool IsEmpty() const { return m_entries->empty(); }
    /// The ships as requests name them.
    std::vector<zorna::Ship> ForRequest() const;

    /// 0 leaves the type out again. An unknown type or a negative amount changes nothing.
    void Set(ShipTypes type, std::int64_t amount);
    /// Sets the ships of a preset or of another fleet, each as above; other types stay.
    void Set(const std::vector<zorna::Ship>& ships);
    void Set(const ChosenShips& other) { Set(other.ForRequest()); }
    void Clear() { m_entries = List(); }

private:
    ReactiveProperty<List> m_entries;
};

}  // namespace zorna
