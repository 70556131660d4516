#pragma once

#include "api/endpoints/Endpoints.h"

namespace zorna {

enum class LifeformTechtreeSlotSelectionOptionTypes;
enum class LifeformTypes;

/// The current planet's lifeform and its research.
class LifeformEndpoints : Endpoints {
public:
    using Endpoints::Endpoints;

    ApiTask PatchCurrentLifeformAsync(LifeformTypes lifeformType, std::stop_token ct);
    ApiTask GetCurrentLifeformResearchTiersAsync(std::stop_token ct);
    ApiTask GetCurrentLifeformSlotAsync(std::int32_t tier, std::int32_t slot, std::stop_token ct);
    ApiTask PostCurrentLifeformSlotAsync(std::int32_t tier, std::int32_t slot,
        LifeformTechtreeSlotSelectionOptionTypes techTreeSelectionType, std::int64_t lifeformId, std::stop_token ct);
    ApiTask DeleteCurrentLifeformTierAsync(std::int32_t tier, bool purchaseWithDm, std::stop_token ct);
    ApiTask PostRestoreCurrentLifeformTierAsync(std::int32_t tier, std::stop_token ct);
};

}  // namespace zorna
