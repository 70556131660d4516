#pragma once

#include <optional>

#include "core/enums/BuildLists.h"

namespace zorna {

enum class BuildTypes : std::uint8_t;

class ConstructionManager;
class PlanetModel;
class PlayerModel;
class ResourcesModel;
class StaticSettingsModel;
class TechnologyModel;
struct BuildListEntry;
struct BuildOption;
struct PlanetTechnology;
namespace Static {
struct Technology;
}

/// What the player can do with a technology now, as its buttons offer it: by the options that the server has told, and
/// by what is under way on the planet.
class BuildDecisions {
public:
    struct Offer {
        BuildButtonState State = BuildButtonState::Hide;
        /// What the second button offers: one more order while the first one can be accelerated.
        BuildButtonState SubState = BuildButtonState::Hide;
        bool operator==(const Offer&) const = default;
    };

    BuildDecisions(const PlayerModel& player, const PlanetModel& planet, const TechnologyModel& technologies,
        const ResourcesModel& resources, const StaticSettingsModel& rules, const ConstructionManager& construction)
        : m_player(player)
        , m_planet(planet)
        , m_technologies(technologies)
        , m_resources(resources)
        , m_rules(rules)
        , m_construction(construction) {}

    /// What the build buttons offer. A record without options only tells whether something else has to come first; then
    /// this is what it may turn out to be.
    Offer Build(const PlanetTechnology& technology) const;
    /// What the button beside them offers: to cancel the order or to tear the building down.
    BuildButtonState TearDown(const PlanetTechnology& technology) const;
    /// Every place in the technology's queue is taken.
    bool IsQueueFull(BuildTypes type) const;

private:
    Offer Upgrade(const PlanetTechnology& technology) const;
    Offer Order(const PlanetTechnology& technology) const;
    std::optional<BuildButtonState> Acceleration(const PlanetTechnology& technology) const;
    BuildButtonState ByUpgrade(const PlanetTechnology& technology) const;
    BuildButtonState ByOrder(const PlanetTechnology& technology) const;
    /// What is under way that keeps the technology from being built; `Unknown` when nothing does.
    BuildButtonState WhatKeepsItBusy(const PlanetTechnology& technology) const;
    bool IsLifeformBuilding(std::int32_t slot) const;

    const PlayerModel& m_player;
    const PlanetModel& m_planet;
    const TechnologyModel& m_technologies;
    const ResourcesModel& m_resources;
    const StaticSettingsModel& m_rules;
    const ConstructionManager& m_construction;
};

}  // namespace zorna
