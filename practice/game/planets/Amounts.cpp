#include "practice/game/planets/Amounts.h"

#include <algorithm>
#include <numeric>

#include "practice/game/staticdata/Resources.h"

namespace zorna::practice {

double SumOf(const Amounts& amounts) {
    return std::accumulate(
        amounts.begin(), amounts.end(), 0.0, [](double sum, const auto& each) { return sum + each.second; });
}

std::int64_t SumOf(const Units& units) {
    return std::accumulate(units.begin(), units.end(), std::int64_t{0},
        [](std::int64_t sum, const auto& each) { return sum + each.second; });
}

void Add(Amounts& to, const Amounts& amounts) {
    for (const auto& [resource, amount] : amounts) {
        to[resource] += amount;
    }
}

void Add(Units& to, const Units& units) {
    for (const auto& [technology, amount] : units) {
        to[technology] += amount;
    }
}

void Take(Units& from, const Units& units) {
    for (const auto& [technology, amount] : units) {
        std::int64_t& there = from[technology];
        there = std::max<std::int64_t>(there - amount, 0);
    }
}

Json ToJson(const Amounts& amounts) {
    Json list = Json::array();
    for (const Resource& resource : AllResources()) {
        if (const auto found = amounts.find(resource.Type); found != amounts.end() && found->second >= 1) {
            list.push_back({{"resource", resource.Type}, {"amount", static_cast<std::int64_t>(found->second)}});
        }
    }
    return list;
}

Json ToJson(const Units& units) {
    Json list = Json::array();
    for (const auto& [technology, amount] : units) {
        if (amount > 0) {
            list.push_back({{"technologyId", technology}, {"amount", amount}});
        }
    }
    return list;
}

Amounts AmountsIn(const Json& list) {
    Amounts amounts;
    for (const Json& each : list) {
        amounts[each.at("resource")] += each.at("amount").get<double>();
    }
    return amounts;
}

Units UnitsIn(const Json& list) {
    Units units;
    for (const Json& each : list) {
        units[each.at("technologyId")] += each.at("amount").get<std::int64_t>();
    }
    return units;
}

}  // namespace zorna::practice
