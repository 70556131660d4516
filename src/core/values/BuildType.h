#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace zorna {

enum class BuildTypes : std::uint8_t;

/// Where ships, defences and missiles are built.
enum class ShipyardType : std::uint8_t { None, PrimaryShipyard, MechaShipyard };

/// A kind of technology, with the shipyard that builds it.
struct BuildType {
    zorna::BuildTypes BuildTypes{};
    zorna::ShipyardType ShipyardType = zorna::ShipyardType::None;

    /// What stands on the wire, such as "ship" or "ship_2nd"; any other text is an unknown kind.
    static BuildType Parse(std::string_view text);
    /// The kind's text on the wire for an order in that shipyard.
    std::string GetBuildTypeStringForShipyard(zorna::ShipyardType selectedShipyard) const;
    bool operator==(const BuildType&) const = default;
};

}  // namespace zorna
