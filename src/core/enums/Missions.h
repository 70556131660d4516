#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

/// What a fleet can be sent to do.
///
/// A new mission gets a line in the table of `Missions.cpp` and both its signs, the coloured one and its `_flat` twin
/// for tiles and rows (`content/sprites`). What the player chooses for it before the start stands in `FleetBriefing`.
/// The practice server names it in `practice/game/staticdata/Universe` and flies it with `practice/game/fleets`: its
/// number in `Flight`, `Voyages` on the way, `Arrivals` at the target.
enum class MissionTypes : std::uint8_t {
    None = 0,
    Attacking = 1,
    AcsAttack = 2,
    Transport = 3,
    Deployment = 4,
    AcsDefend = 5,
    Espionage = 6,
    Colonization = 7,
    Recycle = 8,
    MoonDestruction = 9,
    MissileAttack = 10,
    Expedition = 15,
    TradingFleet = 16,
    Harvest = 17,
    LifeformDiscovery = 18,
    Unknown = 19,
};
template <>
const EnumTable& TableOf<MissionTypes>();
/// The mission's name in the player's language.
std::string GetLocaKeyWithIcon(MissionTypes type);
/// The word for a hostile fleet on this mission. A probe attacks nobody.
const char* GetHostileKey(MissionTypes type);
/// Whether the rules against attacking one player too often count the mission.
bool IsAffectedByBashing(MissionTypes type);

enum class SendFleetMode : std::uint8_t { Unknown, Normal, SpySystem, MissileAttack, Discover, DiscoverSystem };
template <>
const EnumTable& TableOf<SendFleetMode>();

enum class FleetPresetMode { Unknown, Create, Edit };
template <>
const EnumTable& TableOf<FleetPresetMode>();

enum class CombatSide { Attacker, Defender, None, Both, Unknown };
template <>
const EnumTable& TableOf<CombatSide>();

enum class DestroyedType { All, Moon, Fleet, None, Unknown };
template <>
const EnumTable& TableOf<DestroyedType>();

enum class FleetPresetType { Unknown, Standard, Expedition };
template <>
const EnumTable& TableOf<FleetPresetType>();

/// How a fleet on its way stands to the player.
enum class FleetOperationType { Hostile, Friendly, Neutral, None, Unknown };
template <>
const EnumTable& TableOf<FleetOperationType>();

}  // namespace zorna
