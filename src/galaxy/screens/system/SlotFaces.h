#pragma once

#include "core/values/Coordinate.h"
#include "galaxy/screens/system/SlotFace.h"

namespace zorna {

enum class SpaceObjectType : std::uint8_t;

class FleetModel;
class GalaxyModel;
class GalaxyViewModel;
class PlayerModel;
class RelocationHelper;
class SlotPages;
struct SystemObject;

/// Draws the rows of the galaxy: what the server tells of a position, seen with the player's eyes.
class SlotFaces final {
public:
    SlotFaces(const GalaxyModel& model, const GalaxyViewModel& view, const PlayerModel& player,
        const FleetModel& fleets, const RelocationHelper& relocations, const SlotPages& pages)
        : m_model(model)
        , m_view(view)
        , m_player(player)
        , m_fleets(fleets)
        , m_relocations(relocations)
        , m_pages(pages) {}

    SlotFace Of(const SystemObject& position) const;
    /// Whether the introduction asks for a flight that can go to this position.
    bool IsAskedFor(const SystemObject& position) const;

private:
    bool IsAwaited(const Coordinate& place, SpaceObjectType type) const;

    const GalaxyModel& m_model;
    const GalaxyViewModel& m_view;
    const PlayerModel& m_player;
    const FleetModel& m_fleets;
    const RelocationHelper& m_relocations;
    const SlotPages& m_pages;
};

}  // namespace zorna
