#include "events/records/EventResponses.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<Rewards::GamePlayErrorType>() {
    using enum Rewards::GamePlayErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {InvalidAPISecurityToken, "InvalidAPISecurityToken",
                {.wire = "INVALID_API_SECURITY_TOKEN", .locaKey = "LOCA_INVALID_API_SECURITY_TOKEN"}},
            {ServiceError, "ServiceError", kShownServiceError},
            {RewardAlreadyClaimed, "RewardAlreadyClaimed",
                {.wire = "REWARD_ALREADY_CLAIMED", .locaKey = "Player.Rewards.RewardAlreadyClaimed"}},
            {RewardNotClaimable, "RewardNotClaimable",
                {.wire = "REWARD_NOT_CLAIMABLE", .locaKey = "Player.Rewards.RewardNotClaimable"}},
            {TechnologyNotBuildable, "TechnologyNotBuildable",
                {.wire = "TECHNOLOGY_NOT_BUILDABLE", .locaKey = "Player.Rewards.TechnologyNotBuildable"}},
        });
    return table;
}

}  // namespace zorna
