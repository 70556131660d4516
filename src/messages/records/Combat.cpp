#include "messages/records/Combat.h"

#include "api/staticdata/IdConverters.h"
#include "core/enums/Classes.h"
#include "core/enums/Missions.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"
#include "core/values/NumberExtensions.h"

namespace zorna {

PlayerClassTypes CombatPlayer::ClassType() const { return PlayerClassTypesExtensions::FromId(ClassId); }

std::int64_t CombatRounds::Sum(CombatSide side, std::int64_t Statistic::* figure) const {
    return NumberExtensions::SumOf(*this, [=](const CombatRound& round) {
        return NumberExtensions::SumOf(
            round.Statistics, [=](const Statistic& each) { return each.Side == side ? each.*figure : 0; });
    });
}

CombatTechnologies CombatRounds::UnitsOf(std::int64_t fleetId) const {
    CombatTechnologies units;
    if (!empty()) {
        for (const CombatRoundFleet& fleet : back().Fleets) {
            if (fleet.FleetId == fleetId) {
                units.insert(units.end(), fleet.Technologies.begin(), fleet.Technologies.end());
            }
        }
    }
    return units;
}

bool JsonForm<CombatRounds>::Read(JsonNode node, CombatRounds& rounds) {
    if (!JsonForm<std::vector<CombatRound>>::Read(node, rounds)) {
        return false;
    }
    JsonNode::Elements all(node);
    while (all.Next(node)) {
    }
    JsonNode::Members last(node);
    std::string_view key;
    while (!rounds.empty() && last.Next(key, node)) {
        if (key == "fleets" && !JsonForm<std::vector<CombatRoundFleet>>::Read(node, rounds.back().Fleets)) {
            TakeJsonProblem();
            rounds.back().Fleets.clear();
        }
    }
    return true;
}

void JsonForm<CombatRounds>::Write(JsonWriter& writer, const CombatRounds& rounds) {
    JsonForm<std::vector<CombatRound>>::Write(writer, rounds);
}

template <>
const RecordTable& Wire<CombatPlayer>() {
    using T = CombatPlayer;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"name", &T::Name, OneLine()},
        {"classId", &T::ClassId, SkipNull()},
        {"alliance", &T::Alliance, FieldOption::LeaveOutWhenAbsent},
        {"type", &T::Type},
    });
    return table;
}

template <>
const RecordTable& Wire<CombatResearchPercentage>() {
    using T = CombatResearchPercentage;
    static const RecordTable table = TableFor<T>({{"id", &T::Id}, {"percentage", &T::Percentage, SkipNull()}});
    return table;
}

template <>
const RecordTable& Wire<CombatTechnology>() {
    using T = CombatTechnology;
    static const RecordTable table = TableFor<T>({
        {"technologyId", &T::Technology, TechnologyConverter()},
        {"destroyed", &T::Destroyed, SkipNull()},
        {"destroyedTotal", &T::DestroyedTotal, SkipNull()},
        {"remaining", &T::Remaining, SkipNull()},
        {"amount", &T::Amount, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<BodyFleet>() {
    using T = BodyFleet;
    static const RecordTable table = TableFor<T>({
        {"side", &T::Side},
        {"fleetId", &T::FleetId, SkipNull()},
        {"player", &T::Player, FieldOption::LeaveOutWhenAbsent},
        {"spaceObject", &T::SpaceObject, FieldOption::LeaveOutWhenAbsent},
        {"combatResearchPercentage", &T::CombatResearch},
        {"combatTechnologies", &T::CombatTechnologies},
    });
    return table;
}

template <>
const RecordTable& Wire<Statistic>() {
    using T = Statistic;
    static const RecordTable table = TableFor<T>({
        {"side", &T::Side},
        {"strength", &T::Strength, SkipNull()},
        {"hits", &T::Hits, SkipNull()},
        {"absorbedDamage", &T::AbsorbedDamage, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<CombatRoundFleet>() {
    using T = CombatRoundFleet;
    static const RecordTable table = TableFor<T>({
        {"side", &T::Side},
        {"fleetId", &T::FleetId, SkipNull()},
        {"technologies", &T::Technologies},
    });
    return table;
}

template <>
const RecordTable& Wire<CombatRound>() {
    static const RecordTable table = TableFor<CombatRound>({{"statistics", &CombatRound::Statistics}});
    return table;
}

}  // namespace zorna
