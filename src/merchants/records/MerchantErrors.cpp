#include "merchants/records/MerchantErrors.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<Merchants::Exchange::GamePlayErrorType>() {
    using enum Merchants::Exchange::GamePlayErrorType;
    static const EnumTable table(Unknown, kOwnKeys,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {TraderNotActive, "TraderNotActive", {.locaKey = "ExchangeMerchant.TraderNotActive.Error"}},
            {NotEnoughResources, "NotEnoughResources", {.locaKey = "ExchangeMerchant.NotEnoughResources.Error"}},
            {TraderAlreadyActive, "TraderAlreadyActive", {.locaKey = "ExchangeMerchant.TraderAlreadyActive.Error"}},
            {NoResourcesSet, "NoResourcesSet", {.locaKey = "Exchange.Error.NoResourcesSelectedError"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Merchants::Scrap::GameplayErrorType>() {
    using enum Merchants::Scrap::GameplayErrorType;
    static const EnumTable table(Unknown, kOwnKeys,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {MaxBargainReached, "MaxBargainReached", {.locaKey = "Merchant.Scrap.MaxBargainError"}},
            {TechnologiesNotScrapable, "TechnologiesNotScrapable",
                {.wire = "TECHNOLOGIES_NOT_SCRAPPABLE", .locaKey = "Merchant.Scrap.TechnologyNotScrappableError"}},
            {NotEnoughDarkMatterToBargain, "NotEnoughDarkMatterToBargain",
                {.wire = "NOT_ENOUGH_DM_TO_BARGAIN", .locaKey = "Shop.ErrorText.NotEnoughDm"}},
            {NotEnoughTechnologiesToScrap, "NotEnoughTechnologiesToScrap",
                {.locaKey = "Merchant.Scrap.SelectedTooManyTechnologiesError"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Merchants::ImportExport::GameplayErrorType>() {
    using enum Merchants::ImportExport::GameplayErrorType;
    static const EnumTable table(Unknown, kOwnKeys,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {NoCurrentOffer, "NoCurrentOffer", {.locaKey = "Generic.Offers.NoOfferAvailable"}},
            {ItemAlreadyClaimed, "ItemAlreadyClaimed", {.locaKey = "Generic.Items.ItemAlreadyClaimed"}},
            {MaxBargainReached, "MaxBargainReached", {.locaKey = "Generic.Items.TradeLimitReached"}},
            {NotEnoughResources, "NotEnoughResources", {.locaKey = "ExchangeMerchant.NotEnoughResources.Error"}},
            {FleetOccupied, "FleetOccupied", {.locaKey = "Error.BuildList.FleetOccupied"}},
        });
    return table;
}

bool Merchants::Scrap::GameplayError::IsFatal() const {
    return Error() != GameplayErrorType::MaxBargainReached &&
           Error() != GameplayErrorType::NotEnoughDarkMatterToBargain;
}

}  // namespace zorna
