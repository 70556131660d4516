#include "lifeforms/records/LifeformResponses.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<LifeformErrorType>() {
    using enum LifeformErrorType;
    static const EnumTable table(Unknown, "Lifeforms.GameplayError.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {LifeformDeactivationDebug, "LifeformDeactivationDebug",
                {.wire = "LIFEFORM_DEACTIVATION_DEBUFF",
                    .locaKey = "Lifeforms.GameplayError.LifeformDeactivationDebuff"}},
            {LifeformNotDiscovered, "LifeformNotDiscovered"},
            {LifeformsDoNotExistOnSpaceObjectType, "LifeformsDoNotExistOnSpaceObjectType",
                {.locaKey = "Lifeforms.GameplayError.LifeformsDoNoExistOnSpaceObjectType"}},
            {LifeformTechtreeLocked, "LifeformTechtreeLocked", {.wire = "LIFEFORM_TECHNOLOGY_TREE_LOCKED"}},
            {LifeformTechtreeSlotAlreadySelected, "LifeformTechtreeSlotAlreadySelected",
                {.wire = "LIFEFORM_RESEARCH_SLOT_ALREADY_SELECTED"}},
            {LifeformTechtreeResetFreeTierCooldown, "LifeformTechtreeResetFreeTierCooldown",
                {.wire = "LIFEFORM_RESEARCH_FREE_RESET_TIER_COOLDOWN"}},
            {LifeformTechtreeResetTierNoSlotSelected, "LifeformTechtreeResetTierNoSlotSelected",
                {.wire = "LIFEFORM_RESEARCH_RESET_TIER_NO_SLOT_SELECTED"}},
            {NotEnougArtifacts, "NotEnougArtifacts",
                {.wire = "LIFEFORM_MISSING_ARTIFACTS", .locaKey = "LOCA_LIFEFORM_ARTIFACTS_INSUFFICIENT"}},
        });
    return table;
}

}  // namespace zorna
