/*
 * Builds the lookup table for the errors of the reward calls, giving each enum value its name and
 * some of them their own error details.
 */
#include "events/records/EventResponses.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<Rewards::GamePlayErrorType>() {
    using enum Rewards::GamePlayErrorType;
    // Built on the first call and kept from then on, so the returned reference stays valid.
    static const EnumTable table(Unknown, "Player.Rewards.",
        {
            {Unknown, "Unknown", kUnknownError},
            {InvalidAPISecurityToken, "InvalidAPISecurityToken",
                {.wire = "INVALID_API_SECURITY_TOKEN", .locaKey = "LOCA_INVALID_API_SECURITY_TOKEN"}},
            {ServiceError, "ServiceError", kShownServiceError},
            {RewardAlreadyClaimed, "RewardAlreadyClaimed"},
            {RewardNotClaimable, "RewardNotClaimable"},
            {TechnologyNotBuildable, "TechnologyNotBuildable"},
        });
    return table;
}

}  // namespace zorna
