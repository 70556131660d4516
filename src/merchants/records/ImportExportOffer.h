#pragma once

#include <memory>

#include "api/records/ResourceAmount.h"
#include "core/enums/Unknown.h"
#include "planet/records/Cost.h"
#include "planet/records/NotPossibleReason.h"

namespace zorna {

namespace Static {
struct Item;
}

enum class ImportExportActionType { Bargain, TakeItem, Unknown };
template <>
const EnumTable& TableOf<ImportExportActionType>();

struct MerchantImportExportBuyAction {
    ImportExportActionType Type = ImportExportActionType::Unknown;
    zorna::NotPossibleReasons NotPossibleReasons;
    std::vector<Cost> Costs;
    bool operator==(const MerchantImportExportBuyAction&) const = default;
};

/// What has come of buying, swapping or taking the item.
struct MerchantImportExportBuyActions {
    std::shared_ptr<const Static::Item> Item;
    /// There is another item to buy already.
    std::optional<bool> NewOffer;
    std::vector<MerchantImportExportBuyAction> Actions;
    bool operator==(const MerchantImportExportBuyActions&) const = default;
};
template <>
const RecordTable& Wire<MerchantImportExportBuyActions>();

/// The one item that the import/export merchant has. It is unknown until it is paid.
struct MerchantImportExportOffer {
    std::int64_t Price = 0;
    std::shared_ptr<const Static::Item> Item;
    bool HasBought = false;
    bool GotItem = false;
    /// How much of the price one unit of each resource pays.
    std::vector<Modifier> ResourceMultiplier;
    /// How often the item can be swapped for another one.
    std::int32_t MaxBargainCount = 2;
    std::int32_t RemainingBargainCount = 2;
    std::optional<ResourceAmount> ExchangeCost;

    /// This offer after the item was swapped.
    MerchantImportExportOffer After(const MerchantImportExportBuyActions& swapped) const;
    bool operator==(const MerchantImportExportOffer&) const = default;
};
template <>
const RecordTable& Wire<MerchantImportExportOffer>();

enum class ResourceSettlementType { PlayerResource, SpaceObjectResource, Unknown };
template <>
const EnumTable& TableOf<ResourceSettlementType>();

/// One resource of a payment: from the player himself, or from one of his planets and moons.
struct MerchantPayment {
    ResourceSettlementType Type = ResourceSettlementType::Unknown;
    ResourceType Resource = kUnknown<ResourceType>;
    std::int64_t Amount = 0;
    std::optional<std::int64_t> SpaceObjectId;
    bool operator==(const MerchantPayment&) const = default;
};

struct ImportExportMerchantSettlement {
    std::vector<MerchantPayment> MerchantPayments;
    bool operator==(const ImportExportMerchantSettlement&) const = default;
};
template <>
const RecordTable& Wire<ImportExportMerchantSettlement>();

}  // namespace zorna
