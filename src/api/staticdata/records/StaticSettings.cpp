#include "api/staticdata/records/StaticSettings.h"

#include "core/json/Record.h"
#include "core/json/WhatFits.h"

namespace zorna {

template <>
const RecordTable& Wire<Static::General>() {
    using Static::General;
    static const RecordTable table = TableFor<General>({
        {"darkMatterBonus", &General::DarkMatterBonus},
        {"speedfactor", &General::SpeedFactor},
        {"speedfactorResearch", &General::SpeedFactorResearch},
    });
    return table;
}

template <>
const RecordTable& Wire<Static::Galaxy>() {
    using Static::Galaxy;
    static const RecordTable table = TableFor<Galaxy>({
        {"maxGalaxy", &Galaxy::MaxGalaxy},
        {"maxSystem", &Galaxy::MaxSystem},
        {"maxPosition", &Galaxy::MaxPosition},
    });
    return table;
}

template <>
const RecordTable& Wire<Static::LifeformFeatures>() {
    using Static::LifeformFeatures;
    static const RecordTable table = TableFor<LifeformFeatures>(
        {{"enabled", &LifeformFeatures::Enabled}, {"artifacts", &LifeformFeatures::Artifacts}});
    return table;
}

template <>
const RecordTable& Wire<Static::Features>() {
    using Static::Features;
    static const RecordTable table = TableFor<Features>({
        {"allianceClass", &Features::IsAllianceClassEnabled},
        {"characterClass", &Features::IsCharacterClassEnabled},
        {"unionFleets", &Features::IsUnionFleetsEnabled},
        {"wreckfield", &Features::IsWreckfieldEnabled},
        {"lifeform", &Features::Lifeform},
        {"immersivePlayerIntroduction", &Features::IsImmersivePlayerIntroductionActive},
        {"allowLiveLanguageChange", &Features::AllowLiveLanguageChange},
        {"multiPurchaseEnabled", &Features::MultiPurchaseEnabled},
    });
    return table;
}

template <>
const RecordTable& Wire<Static::LengthRange>() {
    using Static::LengthRange;
    static const RecordTable table =
        TableFor<LengthRange>({{"minLength", &LengthRange::MinLength}, {"maxLength", &LengthRange::MaxLength}});
    return table;
}

template <>
const RecordTable& Wire<Static::Alliance>() {
    using Static::Alliance;
    static const RecordTable table = TableFor<Alliance>({{"name", &Alliance::Name}, {"tag", &Alliance::Tag}});
    return table;
}

template <>
const RecordTable& Wire<Static::Player>() {
    using Static::Player;
    static const RecordTable table = TableFor<Player>({
        {"newbieProtectionMaxScore", &Player::NewbieProtectionMaxScore},
        {"newbieOutlawTimeInDays", &Player::NoobProtectionOutlawTimeInDays},
    });
    return table;
}

template <>
const RecordTable& Wire<Static::Debris>() {
    using Static::Debris;
    static const RecordTable table = TableFor<Debris>({
        {"debrisVisibleThreshold", &Debris::InvisibleDebrisFieldThreshold},
        {"debrisDefense", &Debris::DebrisDefense},
        {"debrisFleet", &Debris::DebrisFleet},
        {"debrisDeuterium", &Debris::HasDeuteriumInDebris},
    });
    return table;
}

template <>
const RecordTable& Wire<Static::Fleets>() {
    using Static::Fleets;
    static const RecordTable table = TableFor<Fleets>({
        {"fleetSpeedHolding", &Fleets::FleetSpeedHolding},
        {"fleetSpeedPeace", &Fleets::FleetSpeedPeace},
        {"fleetSpeedWar", &Fleets::FleetSpeedWar},
        {"ignoreEmpty", &Fleets::IgnoreEmpty},
        {"ignoreInactive", &Fleets::IgnoreInactive},
        {"maxNumberOfAttackingFleets", &Fleets::MaxNumberOfAttackingFleets},
        {"maxNumberOfAttackingPlayers", &Fleets::MaxNumberOfAttackingPlayers},
        {"maxNumberOfDefendingFleets", &Fleets::MaxNumberOfDefendingFleets},
        {"maxNumberOfDefendingPlayers", &Fleets::MaxNumberOfDefendingPlayers},
        {"deuteriumSave", &Fleets::DeuteriumSave},
        {"planetFieldBonus", &Fleets::PlanetFieldBonus},
    });
    return table;
}

template <>
const RecordTable& Wire<StaticSettings>() {
    // Only the size of the universe is indispensable; any other part that cannot be read is left out.
    static const RecordTable table = TableFor<StaticSettings>({
        {"general", &StaticSettings::General, WhatFits<Static::General>()},
        {"galaxy", &StaticSettings::Galaxy},
        {"features", &StaticSettings::Features, WhatFits<Static::Features>()},
        {"alliance", &StaticSettings::Alliance, WhatFits<Static::Alliance>()},
        {"player", &StaticSettings::Player, WhatFits<Static::Player>()},
        {"debris", &StaticSettings::Debris, WhatFits<Static::Debris>()},
        {"fleets", &StaticSettings::Fleets, WhatFits<Static::Fleets>()},
    });
    return table;
}

namespace Static {

bool Features::CanJoinUnionFromFleetDetails() const { return Version > SemanticVersion{11, 0, 0}; }
bool Features::AvatarsSupported() const { return Version > SemanticVersion{12, 0, 0}; }

}  // namespace Static
}  // namespace zorna
