#include "merchants/records/MerchantErrors.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<Merchants::Exchange::GamePlayErrorType>() {
    using enum Merchants::Exchange::GamePlayErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {TraderNotActive, "TraderNotActive",
                {.wire = "TRADER_NOT_ACTIVE", .locaKey = "ExchangeMerchant.TraderNotActive.Error"}},
            {NotEnoughResources, "NotEnoughResources",
                {.wire = "NOT_ENOUGH_RESOURCES", .locaKey = "ExchangeMerchant.NotEnoughResources.Error"}},
            {TraderAlreadyActive, "TraderAlreadyActive",
                {.wire = "TRADER_ALREADY_ACTIVE", .locaKey = "ExchangeMerchant.TraderAlreadyActive.Error"}},
            {NoResourcesSet, "NoResourcesSet",
                {.wire = "NO_RESOURCES_SET", .locaKey = "Exchange.Error.NoResourcesSelectedError"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Merchants::Scrap::GameplayErrorType>() {
    using enum Merchants::Scrap::GameplayErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {MaxBargainReached, "MaxBargainReached",
                {.wire = "MAX_BARGAIN_REACHED", .locaKey = "Merchant.Scrap.MaxBargainError"}},
            {TechnologiesNotScrapable, "TechnologiesNotScrapable",
                {.wire = "TECHNOLOGIES_NOT_SCRAPPABLE", .locaKey = "Merchant.Scrap.TechnologyNotScrappableError"}},
            {NotEnoughDarkMatterToBargain, "NotEnoughDarkMatterToBargain",
                {.wire = "NOT_ENOUGH_DM_TO_BARGAIN", .locaKey = "Shop.ErrorText.NotEnoughDm"}},
            {NotEnoughTechnologiesToScrap, "NotEnoughTechnologiesToScrap",
                {.wire = "NOT_ENOUGH_TECHNOLOGIES_TO_SCRAP",
                    .locaKey = "Merchant.Scrap.SelectedTooManyTechnologiesError"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Merchants::ImportExport::GameplayErrorType>() {
    using enum Merchants::ImportExport::GameplayErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {NoCurrentOffer, "NoCurrentOffer",
                {.wire = "NO_CURRENT_OFFER", .locaKey = "Generic.Offers.NoOfferAvailable"}},
            {ItemAlreadyClaimed, "ItemAlreadyClaimed",
                {.wire = "ITEM_ALREADY_CLAIMED", .locaKey = "Generic.Items.ItemAlreadyClaimed"}},
            {MaxBargainReached, "MaxBargainReached",
                {.wire = "MAX_BARGAIN_REACHED", .locaKey = "Generic.Items.TradeLimitReached"}},
            {NotEnoughResources, "NotEnoughResources",
                {.wire = "NOT_ENOUGH_RESOURCES", .locaKey = "ExchangeMerchant.NotEnoughResources.Error"}},
            {FleetOccupied, "FleetOccupied", {.wire = "FLEET_OCCUPIED", .locaKey = "Error.BuildList.FleetOccupied"}},
        });
    return table;
}

bool Merchants::Scrap::GameplayError::IsFatal() const {
    return Error() != GameplayErrorType::MaxBargainReached &&
           Error() != GameplayErrorType::NotEnoughDarkMatterToBargain;
}

}  // namespace zorna
