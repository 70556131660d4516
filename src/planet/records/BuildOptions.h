#pragma once

#include "planet/records/Cost.h"
#include "planet/records/NotPossibleReason.h"

namespace zorna {

enum class UpgradeWarningType;

/// What a technology makes or uses of one resource, in all and each unit of it, and what the next level changes.
struct Consumption {
    ResourceType Resource{};
    std::int64_t Amount = 0;
    std::int64_t ProductionDifference = 0;
    std::int64_t SingleUnitProduction = 0;
    std::int64_t ConsumptionDifference = 0;
    std::int64_t SingleUnitConsumption = 0;
    bool operator==(const Consumption&) const = default;
};
template <>
const RecordTable& Wire<Consumption>();

struct UpgradeProduction {
    ResourceType Resource{};
    std::int64_t Amount = 0;
    std::int64_t ProductionDifference = 0;
    std::int64_t SingleUnitProduction = 0;
    bool operator==(const UpgradeProduction&) const = default;
};

struct UpgradeConsumption {
    ResourceType Resource{};
    std::int64_t Amount = 0;
    std::int64_t ConsumptionDifference = 0;
    std::int64_t SingleUnitConsumption = 0;
    bool operator==(const UpgradeConsumption&) const = default;
};

/// What the player should know before the order.
struct BuildWarning {
    UpgradeWarningType Type{};
    /// The id of an item that gives the planet more fields.
    std::string BuyFieldsItemId;
    bool operator==(const BuildWarning&) const = default;
};

/// The next level, or more units.
struct BuildOption {
    bool Possible = false;
    std::int64_t TargetLevel = 0;
    /// How long it takes, in seconds.
    std::int64_t Duration = 0;
    /// The costs. Absent where the server tells none; an empty list means that it is free.
    std::optional<std::vector<Cost>> Costs;
    /// The player can buy what is missing with Dide Zizara.
    bool Purchasable = false;
    std::int64_t DarkMatterCost = 0;
    bool Cancelable = false;
    std::vector<UpgradeProduction> Production;
    std::vector<UpgradeConsumption> Consumption;
    zorna::NotPossibleReasons NotPossibleReasons;
    std::vector<BuildWarning> Warnings;

    bool HasWarning(UpgradeWarningType type) const;
    /// Whether the order takes the last field of the planet.
    bool HasLastSlotWarning() const;
    bool operator==(const BuildOption& other) const;
};
template <>
const RecordTable& Wire<BuildOption>();

/// What makes tearing down cheaper.
struct CostReduction {
    std::string Type;
    std::shared_ptr<const Static::Technology> Technology;
    std::int64_t Percentage = 0;
    bool operator==(const CostReduction&) const = default;
};

/// Tearing a building down by one level.
struct DemolishOption {
    bool Possible = false;
    /// How long it takes, in seconds.
    std::int64_t Duration = 0;
    std::vector<Consumption> Costs;
    std::vector<zorna::CostReduction> CostReduction;
    zorna::NotPossibleReasons NotPossibleReasons;
    bool operator==(const DemolishOption&) const = default;
};
template <>
const RecordTable& Wire<DemolishOption>();

}  // namespace zorna
