#pragma once

#include "core/json/JsonForm.h"
#include "core/values/SemanticVersion.h"

namespace zorna {

/// The rules of one game server. What a server does not tell of is off or 0.
namespace Static {

struct General {
    std::int32_t DarkMatterBonus = 0;
    std::int32_t SpeedFactor = 0;
    std::int32_t SpeedFactorResearch = 0;
    bool operator==(const General&) const = default;
};

/// Coordinates run from 1 to these.
struct Galaxy {
    std::int32_t MaxGalaxy = 0;
    std::int32_t MaxSystem = 0;
    std::int32_t MaxPosition = 0;
    bool operator==(const Galaxy&) const = default;
};

struct LifeformFeatures {
    bool Enabled = false;
    bool Artifacts = false;
    bool operator==(const LifeformFeatures&) const = default;
};

struct Features {
    bool IsAllianceClassEnabled = false;
    bool IsCharacterClassEnabled = false;
    bool IsUnionFleetsEnabled = false;
    bool IsWreckfieldEnabled = false;
    LifeformFeatures Lifeform;
    bool IsImmersivePlayerIntroductionActive = false;
    /// The player may change the language while playing.
    bool AllowLiveLanguageChange = false;
    bool MultiPurchaseEnabled = false;
    /// The server's version at this start, which the settings themselves do not tell.
    SemanticVersion Version;

    bool CanJoinUnionFromFleetDetails() const;
    bool AvatarsSupported() const;
    bool operator==(const Features&) const = default;
};

struct LengthRange {
    std::int32_t MinLength = 0;
    std::int32_t MaxLength = 0;
    bool operator==(const LengthRange&) const = default;
};

struct Alliance {
    LengthRange Name;
    LengthRange Tag;
    bool operator==(const Alliance&) const = default;
};

struct Player {
    std::int64_t NewbieProtectionMaxScore = 0;
    std::int32_t NoobProtectionOutlawTimeInDays = 7;
    bool operator==(const Player&) const = default;
};

struct Debris {
    std::int64_t InvisibleDebrisFieldThreshold = 0;
    /// How much of destroyed defences and ships becomes debris.
    std::int64_t DebrisDefense = 0;
    std::int64_t DebrisFleet = 0;
    bool HasDeuteriumInDebris = false;
    bool operator==(const Debris&) const = default;
};

struct Fleets {
    std::int32_t FleetSpeedHolding = 0;
    std::int32_t FleetSpeedPeace = 0;
    std::int32_t FleetSpeedWar = 0;
    bool IgnoreEmpty = false;
    bool IgnoreInactive = false;
    std::int32_t MaxNumberOfAttackingFleets = 0;
    std::int32_t MaxNumberOfAttackingPlayers = 0;
    std::int32_t MaxNumberOfDefendingFleets = 0;
    std::int32_t MaxNumberOfDefendingPlayers = 0;
    std::int32_t DeuteriumSave = 0;
    std::int32_t PlanetFieldBonus = 0;
    bool operator==(const Fleets&) const = default;
};

}  // namespace Static

struct StaticSettings {
    Static::General General;
    Static::Galaxy Galaxy;
    Static::Features Features;
    Static::Alliance Alliance;
    Static::Player Player;
    Static::Debris Debris;
    Static::Fleets Fleets;
    bool operator==(const StaticSettings&) const = default;
};

template <>
const RecordTable& Wire<StaticSettings>();

}  // namespace zorna
