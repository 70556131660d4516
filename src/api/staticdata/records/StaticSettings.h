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
};

/// Coordinates run from 1 to these.
struct Galaxy {
    std::int32_t MaxGalaxy = 0;
    std::int32_t MaxSystem = 0;
    std::int32_t MaxPosition = 0;
};

struct LifeformFeatures {
    bool Enabled = false;
    bool Artifacts = false;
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
    /// The server's, as of this start: the settings themselves do not tell it.
    SemanticVersion Version;

    bool CanJoinUnionFromFleetDetails() const;
    bool AvatarsSupported() const;
};

struct LengthRange {
    std::int32_t MinLength = 0;
    std::int32_t MaxLength = 0;
};

struct Alliance {
    LengthRange Name;
    LengthRange Tag;
};

struct Player {
    std::int64_t NewbieProtectionMaxScore = 0;
    std::int32_t NoobProtectionOutlawTimeInDays = 7;
};

struct Debris {
    std::int64_t InvisibleDebrisFieldThreshold = 0;
    /// How much of what is destroyed becomes debris.
    std::int64_t DebrisDefense = 0;
    std::int64_t DebrisFleet = 0;
    bool HasDeuteriumInDebris = false;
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
};

template <>
const RecordTable& Wire<StaticSettings>();

}  // namespace zorna
