#pragma once

#include <memory>

#include "api/staticdata/records/Technology.h"
#include "core/enums/Unknown.h"
#include "messages/records/SpaceObjects.h"

namespace zorna {

enum class PlayerClassTypes : std::int32_t;

struct CombatPlayer {
    std::int64_t Id = 0;
    std::string Name;
    std::int64_t ClassId = 0;
    std::optional<zorna::Alliance> Alliance;
    PlayerType Type = PlayerType::Unknown;

    PlayerClassTypes ClassType() const;
    bool operator==(const CombatPlayer&) const = default;
};
template <>
struct JsonForm<CombatPlayer> : WhatFits<CombatPlayer> {};

/// How much a research strengthened a fleet.
struct CombatResearchPercentage {
    std::int64_t Id = 0;
    std::int64_t Percentage = 0;
    bool operator==(const CombatResearchPercentage&) const = default;
};

/// What became of the units of one type.
struct CombatTechnology {
    std::shared_ptr<const Static::Technology> Technology;
    std::int64_t Destroyed = 0;
    std::int64_t DestroyedTotal = 0;
    std::int64_t Remaining = 0;
    std::int64_t Amount = 0;
    bool operator==(const CombatTechnology&) const = default;
};
template <>
const RecordTable& Wire<CombatTechnology>();
using CombatTechnologies = std::vector<CombatTechnology>;

struct BodyFleet {
    CombatSide Side = kUnknown<CombatSide>;
    /// The id of the fleet; 0 for what stood on the planet or moon itself.
    std::int64_t FleetId = 0;
    std::optional<CombatPlayer> Player;
    std::optional<ResultSpaceObject> SpaceObject;
    std::vector<CombatResearchPercentage> CombatResearch;
    zorna::CombatTechnologies CombatTechnologies;
    bool operator==(const BodyFleet&) const = default;
};
template <>
const RecordTable& Wire<BodyFleet>();
template <>
struct JsonForm<BodyFleet> : WhatFits<BodyFleet> {};

/// What one side did in a round.
struct Statistic {
    CombatSide Side = kUnknown<CombatSide>;
    std::int64_t Strength = 0;
    std::int64_t Hits = 0;
    std::int64_t AbsorbedDamage = 0;
    bool operator==(const Statistic&) const = default;
};
template <>
struct JsonForm<Statistic> : WhatFits<Statistic> {};

struct CombatRoundFleet {
    CombatSide Side = kUnknown<CombatSide>;
    std::int64_t FleetId = 0;
    CombatTechnologies Technologies;
    bool operator==(const CombatRoundFleet&) const = default;
};
template <>
struct JsonForm<CombatRoundFleet> : WhatFits<CombatRoundFleet> {};

struct CombatRound {
    std::vector<Statistic> Statistics;
    /// The fleets of the last round. Those of the others, which are most of a long battle's report, are shown nowhere
    /// and not read.
    std::vector<CombatRoundFleet> Fleets;
    bool operator==(const CombatRound&) const = default;
};
template <>
const RecordTable& Wire<CombatRound>();
template <>
struct JsonForm<CombatRound> : WhatFits<CombatRound> {};

struct CombatRounds : std::vector<CombatRound> {
    using vector::vector;

    std::int64_t TotalStrength(CombatSide side) const { return Sum(side, &Statistic::Strength); }
    std::int64_t TotalHits(CombatSide side) const { return Sum(side, &Statistic::Hits); }
    std::int64_t TotalAbsorbedDamage(CombatSide side) const { return Sum(side, &Statistic::AbsorbedDamage); }
    /// The fleet's units after the last round.
    CombatTechnologies UnitsOf(std::int64_t fleetId) const;

private:
    std::int64_t Sum(CombatSide side, std::int64_t Statistic::* figure) const;
};
template <>
struct JsonForm<CombatRounds> {
    static bool Read(JsonNode node, CombatRounds& rounds);
    static void Write(JsonWriter& writer, const CombatRounds& rounds);
};

}  // namespace zorna
