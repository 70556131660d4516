/*
 * Pairs the list of shop items with the five kinds of error that may replace it.
 */
#pragma once

#include "api/responses/ErrorBodies.h"
#include "core/results/Report.h"
#include "shop/records/ShopItem.h"

namespace zorna {

struct ShopItemsResponse
    : Report<ShopItems, InvalidError, General::ForbiddenError, RequiredLockError, InternalServerError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
