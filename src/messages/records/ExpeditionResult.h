#pragma once

#include <memory>

#include "api/records/ResourceAmount.h"
#include "api/records/TechnologyAmounts.h"
#include "api/staticdata/records/Item.h"
#include "core/json/WhatFits.h"

namespace zorna {

enum class LifeformTypes;

struct LifeformExpiditionResult {
    LifeformTypes Type{};
    bool AlreadyOwned = false;
    std::int64_t GainedExperience = 0;
    bool operator==(const LifeformExpiditionResult&) const = default;
};

/// What an expedition or a search for life has brought.
struct ExpeditionResult {
    enum class Types {
        Nothing,
        FleetLost,
        Aliens,
        Pirates,
        Navigation,
        Trader,
        Shipwrecks,
        Resources,
        DarkMatter,
        Items,
        NoLifeformFound,
        LifeformFound,
        UnderdevelopedLifeformFound,
        DiscoveryShipLost,
        ArtifactsFound,
    };
    struct ItemAmount {
        std::shared_ptr<const Static::Item> Item;
        std::int64_t Amount = 0;
        bool operator==(const ItemAmount&) const = default;
    };

    Types Type = Types::Nothing;
    /// The key of what the crew tells; empty when it tells nothing.
    std::string ExpeditionLocaKey;
    /// The key of what the crew noticed of others out there.
    std::string EspionageLocaKey;
    std::vector<ResourceAmount> Resources;
    std::vector<TechnologyAmountMapper> Technologies;
    std::vector<ItemAmount> Items;
    std::optional<LifeformExpiditionResult> Lifeform;
    std::int64_t ArtifactsFound = 0;
    bool operator==(const ExpeditionResult&) const = default;
};
template <>
const EnumTable& TableOf<ExpeditionResult::Types>();
template <>
const RecordTable& Wire<ExpeditionResult>();
template <>
struct JsonForm<ExpeditionResult> : WhatFits<ExpeditionResult> {};

}  // namespace zorna
