#pragma once

#include "api/responses/ErrorBodies.h"
#include "core/results/Report.h"
#include "shop/records/ShopErrors.h"
#include "shop/records/ShopItem.h"

namespace zorna {

enum class StaticOfficerType;

/// For how long an officer can be hired, and for how much.
struct OfficerDuration {
    /// The duration as the server counts it; the purchase sends it back.
    std::int64_t Duration = 0;
    ShopPrice Price;
    bool operator==(const OfficerDuration&) const = default;
};

/// An officer whom the shop offers.
struct OfficerOffer {
    StaticOfficerType OfficerId{};
    /// When the officer's service ends, if he is hired.
    std::optional<TimePoint> Expires;
    std::vector<OfficerDuration> Durations;
    bool operator==(const OfficerOffer&) const = default;
};
template <>
const RecordTable& Wire<OfficerOffer>();

/// The durations of an offer, in their order.
enum class ItemDuration { OneWeek, ThreeMonths };

struct OfficerOfferResponse
    : Report<std::vector<OfficerOffer>, InvalidError, General::ForbiddenError, ResourceShop::ResourceNotFoundError,
          ResourceShop::GamePlayError, RequiredLockError, InternalServerError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
