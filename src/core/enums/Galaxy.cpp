#include "core/enums/Galaxy.h"

#include "core/enums/EnumTable.h"
#include "core/enums/Missions.h"

namespace zorna {

template <>
const EnumTable& TableOf<PositionActionType>() {
    using enum PositionActionType;
    static const EnumTable table(Unknown,
        {
            {Colonize, "Colonize", {.locaKey = "Mission.Colonization", .sprite = "colonisation"}},
            {RelocatePlanet, "RelocatePlanet", {.locaKey = "PlanetSettings.Relocate", .sprite = "relocate"}},
            {Expedition, "Expedition", {.locaKey = "Mission.Expedition", .sprite = "expedition"}},
            {Discover, "Discover", {.locaKey = "Mission.LifeformDiscovery", .sprite = "lifeform_discovery"}},
            {ResetFree, "ResetFree", {.wire = "resetFree"}},
            {ResetWithDM, "ResetWithDM", {.wire = "resetWithDM"}},
            {Restore, "Restore", {.wire = "restore"}},
            {Unknown, "Unknown"},
        },
        SpriteCategory::Ui);
    return table;
}

MissionTypes MapToMissionTypes(PositionActionType action) {
    switch (action) {
        case PositionActionType::Colonize:
            return MissionTypes::Colonization;
        case PositionActionType::Expedition:
            return MissionTypes::Expedition;
        case PositionActionType::Discover:
            return MissionTypes::LifeformDiscovery;
        default:
            return MissionTypes::Unknown;
    }
}

template <>
const EnumTable& TableOf<RelocationStateType>() {
    using enum RelocationStateType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {Pending, "Pending", {.wire = "pending"}},
            {Cooldown, "Cooldown", {.wire = "cooldown"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<RelocateBlockingReasonType>() {
    using enum RelocateBlockingReasonType;
    static const EnumTable table(Unknown, kOwnKeys,
        {
            {Unknown, "Unknown", {.wire = "Unknown"}},
            {MoonAttackMerceneriesActive, "MoonAttackMerceneriesActive", {.wire = "MOON_ATTACK_MERCENARIES_ACTIVE"}},
            {VacationMode, "VacationMode"},
            {InternalServerError, "InternalServerError"},
            {ConstructionInprogress, "ConstructionInprogress", {.wire = "CONSTRUCTION_IN_PROGRESS"}},
            {ActiveFleets, "ActiveFleets"},
            {ActiveTradeFleets, "ActiveTradeFleets"},
            {PositionInhabited, "PositionInhabited"},
            {MissingResources, "MissingResources"},
            {BuildingIsBusy, "BuildingIsBusy"},
            {SiblingBuildingIsBusy, "SiblingBuildingIsBusy"},
            {SiblingConstructionInBrogress, "SiblingConstructionInBrogress",
                {.wire = "SIBLING_CONSTRUCTION_IN_PROGRESS"}},
            {SiblingActiveFleets, "SiblingActiveFleets"},
            {SiblingActiveTradeFleets, "SiblingActiveTradeFleets"},
            {TechnologyInProgress, "TechnologyInProgress", {.wire = "TECHNOLOGY_BUILD_LIST_ACTION_IN_PROGRESS"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<UniverseSearchTypes>() {
    using enum UniverseSearchTypes;
    static const EnumTable table(Unknown,
        {
            {Player, "Player", {.wire = "player"}},
            {Alliances, "Alliances", {.wire = "alliances"}},
            {SpaceObject, "SpaceObject", {.wire = "spaceObject"}},
            {Unknown, "Unknown", {.wire = "unknown"}},
        });
    return table;
}

}  // namespace zorna
