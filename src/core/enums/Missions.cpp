/*
 * Builds the tables for missions and for the modes, presets, sides and outcomes that belong to
 * fleets and combat, and answers a few questions about a single mission. The mission table holds
 * fixed texts and sprites, while the mission's name in the player's language comes from the
 * current game through IGameFacts. The tables are created on first use and shared afterwards.
 */
#include "core/enums/Missions.h"

#include "core/enums/EnumTable.h"
#include "core/enums/IGameFacts.h"

namespace zorna {

template <>
const EnumTable& TableOf<MissionTypes>() {
    using enum MissionTypes;
    // Wire texts do not always match the names: Colonization is written Colonisation, and Recycle
    // (8) and Harvest (17) both use Harvest and the same localisation key. Only their numbers and
    // sprites tell those two apart, so the text alone does not identify the mission. Sprite names
    // mix cases, hyphens and spaces and must be kept letter for letter.
    static const EnumTable table(Unknown,
        {
            {None, "None", {.locaKey = ""}},
            {Attacking, "Attacking", {.wire = "Attack", .locaKey = "Mission.Attacking", .sprite = "attack"}},
            {AcsAttack, "AcsAttack", {.wire = "ACS Attack", .locaKey = "Mission.AcsAttack", .sprite = "acs-attack"}},
            {Transport, "Transport", {.wire = "Transport", .locaKey = "Mission.Transport", .sprite = "Transport-icon"}},
            {Deployment, "Deployment", {.wire = "Deployment", .locaKey = "Mission.Deployment", .sprite = "Deployment"}},
            {AcsDefend, "AcsDefend", {.wire = "ACS Defend", .locaKey = "Mission.AcsDefend", .sprite = "acs-defence"}},
            {Espionage, "Espionage", {.wire = "Espionage", .locaKey = "Mission.Espionage", .sprite = "espio-icon"}},
            {Colonization, "Colonization",
                {.wire = "Colonisation", .locaKey = "Mission.Colonization", .sprite = "colonisation"}},
            {Recycle, "Recycle", {.wire = "Harvest", .locaKey = "Mission.Harvesting", .sprite = "recycle"}},
            {MoonDestruction, "MoonDestruction",
                {.wire = "Moon Destruction", .locaKey = "Mission.Destroy", .sprite = "Moon destruction"}},
            {MissileAttack, "MissileAttack",
                {.wire = "Missile Attack", .locaKey = "Mission.MissileAttack", .sprite = "missile_attack"}},
            {Expedition, "Expedition", {.wire = "Expedition", .locaKey = "Mission.Expedition", .sprite = "expedition"}},
            {TradingFleet, "TradingFleet",
                {.wire = "Trading Fleet", .locaKey = "Mission.TradingFleet", .sprite = "trading_fleet"}},
            {Harvest, "Harvest", {.wire = "Harvest", .locaKey = "Mission.Harvesting", .sprite = "harvest"}},
            {LifeformDiscovery, "LifeformDiscovery",
                {.wire = "Search for lifeforms",
                    .locaKey = "Mission.LifeformDiscovery",
                    .sprite = "lifeform_discovery"}},
            {Unknown, "Unknown"},
        },
        SpriteCategory::Ui);
    return table;
}

// Returns the name itself and not a key: the number of the mission goes to the current game, and
// the locaKey of the table plays no part. Without a current game the result is empty.
std::string GetLocaKeyWithIcon(MissionTypes type) { return GetStaticMissionName(type); }

// The result points to a string literal, so the caller must not free it and may keep it.
const char* GetHostileKey(MissionTypes type) {
    // Every mission but Espionage gets the attack key, None and Unknown included, so call this
    // only for a fleet already known to be hostile.
    return type == MissionTypes::Espionage ? "UnionModal.Search" : "GameHeader.UnderAttack";
}

bool IsAffectedByBashing(MissionTypes type) {
    using enum MissionTypes;
    // MissileAttack and AcsDefend do not count. A mission added later does not count either until
    // it is listed here.
    return type == Attacking || type == AcsAttack || type == MoonDestruction;
}

template <>
const EnumTable& TableOf<SendFleetMode>() {
    using enum SendFleetMode;
    // The wire texts are in camel case, such as spySystem for SpySystem. MissileAttack here is 3,
    // unlike the mission of the same name, which is 10.
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {Normal, "Normal", {.wire = "normal"}},
            {SpySystem, "SpySystem", {.wire = "spySystem"}},
            {MissileAttack, "MissileAttack", {.wire = "missileAttack"}},
            {Discover, "Discover", {.wire = "discover"}},
            {DiscoverSystem, "DiscoverSystem", {.wire = "discoverSystem"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<FleetPresetMode>() {
    using enum FleetPresetMode;
    static const EnumTable table(Unknown, {{Unknown, "Unknown"}, {Create, "Create"}, {Edit, "Edit"}});
    return table;
}

template <>
const EnumTable& TableOf<CombatSide>() {
    using enum CombatSide;
    // None and Both are real answers with rows of their own, distinct from Unknown.
    static const EnumTable table(Unknown,
        {
            {Attacker, "Attacker"},
            {Defender, "Defender"},
            {None, "None"},
            {Both, "Both"},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<DestroyedType>() {
    using enum DestroyedType;
    // Every row has a localisation key equal to its name, Unknown too.
    static const EnumTable table(Unknown,
        {
            {All, "All", {.locaKey = "All"}},
            {Moon, "Moon", {.locaKey = "Moon"}},
            {Fleet, "Fleet", {.locaKey = "Fleet"}},
            {None, "None", {.locaKey = "None"}},
            {Unknown, "Unknown", {.locaKey = "Unknown"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<FleetPresetType>() {
    using enum FleetPresetType;
    // Unlike SendFleetMode, this table gives Unknown a wire text too.
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.wire = "unknown"}},
            {Standard, "Standard", {.wire = "standard"}},
            {Expedition, "Expedition", {.wire = "expedition"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<FleetOperationType>() {
    using enum FleetOperationType;
    // Hostile is 0, so a zero-initialised value is Hostile and not Unknown; set the value
    // explicitly.
    static const EnumTable table(Unknown,
        {
            {Hostile, "Hostile"},
            {Friendly, "Friendly"},
            {Neutral, "Neutral"},
            {None, "None"},
            {Unknown, "Unknown"},
        });
    return table;
}

}  // namespace zorna
