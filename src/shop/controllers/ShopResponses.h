#pragma once

#include "shop/records/OfficerOffer.h"
#include "shop/records/ShopErrors.h"

namespace zorna {

struct BuyItemResponse : Report<Success, InvalidError, General::ForbiddenError, ResourceShop::ResourceNotFoundError,
                             Shop::GamePlayError, RequiredLockError, InternalServerError, General::Error> {
    using Report::Report;
};

struct ItemActivationResponse : Report<Success, InvalidError, General::ForbiddenError, Activate::ResourceNotFoundError,
                                    Activate::GamePlayError, RequiredLockError, InternalServerError, General::Error> {
    using Report::Report;
};

struct BuyOfficerResponse : Report<Success, InvalidError, General::ForbiddenError, ResourceShop::ResourceNotFoundError,
                                ResourceShop::GamePlayError, RequiredLockError, InternalServerError, General::Error> {
    using Report::Report;
};

struct BuyResourcePackageResponse
    : Report<Success, InvalidError, General::ForbiddenError, ResourceShop::ResourceNotFoundError,
          ResourceShop::GamePlayError, RequiredLockError, InternalServerError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
