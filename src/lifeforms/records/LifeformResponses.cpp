#include "lifeforms/records/LifeformResponses.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<LifeformErrorType>() {
    using enum LifeformErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {LifeformDeactivationDebug, "LifeformDeactivationDebug",
                {.wire = "LIFEFORM_DEACTIVATION_DEBUFF",
                    .locaKey = "Lifeforms.GameplayError.LifeformDeactivationDebuff"}},
            {LifeformNotDiscovered, "LifeformNotDiscovered",
                {.wire = "LIFEFORM_NOT_DISCOVERED", .locaKey = "Lifeforms.GameplayError.LifeformNotDiscovered"}},
            {LifeformsDoNotExistOnSpaceObjectType, "LifeformsDoNotExistOnSpaceObjectType",
                {.wire = "LIFEFORMS_DO_NOT_EXIST_ON_SPACE_OBJECT_TYPE",
                    .locaKey = "Lifeforms.GameplayError.LifeformsDoNoExistOnSpaceObjectType"}},
            {LifeformTechtreeLocked, "LifeformTechtreeLocked",
                {.wire = "LIFEFORM_TECHNOLOGY_TREE_LOCKED",
                    .locaKey = "Lifeforms.GameplayError.LifeformTechtreeLocked"}},
            {LifeformTechtreeSlotAlreadySelected, "LifeformTechtreeSlotAlreadySelected",
                {.wire = "LIFEFORM_RESEARCH_SLOT_ALREADY_SELECTED",
                    .locaKey = "Lifeforms.GameplayError.LifeformTechtreeSlotAlreadySelected"}},
            {LifeformTechtreeResetFreeTierCooldown, "LifeformTechtreeResetFreeTierCooldown",
                {.wire = "LIFEFORM_RESEARCH_FREE_RESET_TIER_COOLDOWN",
                    .locaKey = "Lifeforms.GameplayError.LifeformTechtreeResetFreeTierCooldown"}},
            {LifeformTechtreeResetTierNoSlotSelected, "LifeformTechtreeResetTierNoSlotSelected",
                {.wire = "LIFEFORM_RESEARCH_RESET_TIER_NO_SLOT_SELECTED",
                    .locaKey = "Lifeforms.GameplayError.LifeformTechtreeResetTierNoSlotSelected"}},
            {NotEnougArtifacts, "NotEnougArtifacts",
                {.wire = "LIFEFORM_MISSING_ARTIFACTS", .locaKey = "LOCA_LIFEFORM_ARTIFACTS_INSUFFICIENT"}},
        });
    return table;
}

}  // namespace zorna
