#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

/// The settings of the game account. Each that a screen edits has its row in `ChangedSettings.cpp`.
enum class SettingTypes {
    EspionageProbeAmount,
    EspionageProbeSystemAmount,
    EspionageProbeSystemTargetType,
    EspionageProbeSystemPlayerStatus,
    EspionageProbeSystemIgnoreSpionage,
    MessagesEconomyMessage,
    MessagesAuctioneerMessage,
    GalaxyDetailedActivity,
    WarningDiscoveryWarning,
    WarningOutlawWarning,
    TutorialMode,
    HighlightMode,
    WarningBonusCapWarning,
    ShowPlainMoonSkinInGalaxy,
};

/// What a player can read of the server's rules.
enum class ServerSettingTypes {
    AllianceCombatSystem,
    MaxGalaxy,
    DarkMatterBonus,
    DefenseInDebrisField,
    FleetInDebrisField,
    DeuteriumInDebrisField,
    DeuteriumConsumption,
    DefenderFleetSpeed,
    FleetSpeedPeacefulUnits,
    FleetSpeedWarUnits,
    PlanetaryFieldsBonus,
    DevelopmentSpeedFactor,
    ExplorationSpeedFactor,
    IgnoreEmptySystems,
    IgnoreInactiveSystems,
};
template <>
const EnumTable& TableOf<ServerSettingTypes>();

}  // namespace zorna
