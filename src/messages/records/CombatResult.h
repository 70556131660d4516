#pragma once

#include "core/enums/Missions.h"
#include "core/enums/Unknown.h"
#include "messages/records/Combat.h"

namespace zorna {

/// How a combat ended, as the server has computed it.
namespace Combat {

struct LootResource {
    ResourceType Resource = kUnknown<ResourceType>;
    std::int64_t Amount = 0;
    bool operator==(const LootResource&) const = default;
};

struct Loot {
    /// The share of the resources there that was taken.
    std::int64_t Percentage = 0;
    std::vector<LootResource> Resources;
    bool operator==(const Loot&) const = default;
};

struct DebrisResource {
    ResourceType Resource = kUnknown<ResourceType>;
    std::int64_t Total = 0;
    std::int64_t Recycled = 0;
    std::int64_t Remaining = 0;
    bool operator==(const DebrisResource&) const = default;
};

struct Debris {
    std::vector<DebrisResource> Resources;
    /// The ships that can collect what is left, those that have collected already, and those that would have been
    /// needed for all of it.
    CombatTechnologies RequiredShips;
    CombatTechnologies ShipsUsedForRecycling;
    CombatTechnologies TotalRequiredShips;
    bool operator==(const Debris&) const = default;
};

/// A number of one side: its losses, its honour.
struct SideFigure {
    CombatSide Side = kUnknown<CombatSide>;
    std::int64_t Value = 0;
    bool operator==(const SideFigure&) const = default;
};

struct Moon {
    std::int64_t Chance = 0;
    std::int64_t Size = 0;
    bool operator==(const Moon&) const = default;
};

struct TacticalRetreat {
    CombatSide By = CombatSide::None;
    double Supremacy = 0;
    bool operator==(const TacticalRetreat&) const = default;
};

struct Result {
    CombatSide Winner = kUnknown<CombatSide>;
    zorna::Combat::Loot Loot;
    zorna::Combat::Debris Debris;
    std::vector<SideFigure> TotalValueOfUnitsLost;
    bool DeathStarDestroyed = false;
    CombatTechnologies RepairedTechnologies;
    std::optional<Moon> MoonCreation;
    std::vector<SideFigure> Honor;
    std::optional<zorna::Combat::TacticalRetreat> TacticalRetreat;

    bool HasDebris() const { return !Debris.Resources.empty(); }
    std::int64_t UnitsLost(CombatSide side) const;
    std::int64_t HonorPoints(CombatSide side) const;
    bool operator==(const Result&) const = default;
};

}  // namespace Combat

template <>
const RecordTable& Wire<Combat::LootResource>();
template <>
struct JsonForm<Combat::LootResource> : WhatFits<Combat::LootResource> {};
template <>
const RecordTable& Wire<Combat::Loot>();
template <>
struct JsonForm<Combat::Loot> : WhatFits<Combat::Loot> {};
template <>
const RecordTable& Wire<Combat::DebrisResource>();
template <>
struct JsonForm<Combat::DebrisResource> : WhatFits<Combat::DebrisResource> {};
template <>
const RecordTable& Wire<Combat::Debris>();
template <>
struct JsonForm<Combat::Debris> : WhatFits<Combat::Debris> {};
template <>
const RecordTable& Wire<Combat::SideFigure>();
template <>
struct JsonForm<Combat::SideFigure> : WhatFits<Combat::SideFigure> {};
template <>
const RecordTable& Wire<Combat::Moon>();
template <>
const RecordTable& Wire<Combat::TacticalRetreat>();
template <>
const RecordTable& Wire<Combat::Result>();
template <>
struct JsonForm<Combat::Result> : WhatFits<Combat::Result> {};

}  // namespace zorna
