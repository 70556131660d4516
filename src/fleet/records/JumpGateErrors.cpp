#include "fleet/records/JumpGateErrors.h"

#include "api/responses/CommonErrors.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/IGameFacts.h"

namespace zorna {

template <>
const EnumTable& TableOf<JumpGateErrorType>() {
    using enum JumpGateErrorType;
    static const EnumTable table(Unknown, "SendFleet.GamePlayError.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {SameSourceAndTarget, "SameSourceAndTarget", {.locaKey = "LOCA_JUMPGATE_SAME_SOURCE_AND_TARGET"}},
            {TechnologyRequired, "TechnologyRequired", {.locaKey = "Galaxy.GameplayError.TechnologyRequired"}},
            {FleetOccupied, "FleetOccupied"},
            {SourceCooldown, "SourceCooldown",
                {.wire = "JUMPGATE_SOURCE_SPACE_OBJECT_COOLDOWN",
                    .locaKey = "LOCA_JUMPGATE_SOURCE_SPACE_OBJECT_COOLDOWN"}},
            {OwnSpaceObject, "OwnSpaceObject",
                {.wire = "JUMPGATE_ONLY_ON_OWN_SPACE_OBJECT", .locaKey = "LOCA_JUMPGATE_ONLY_ON_OWN_SPACE_OBJECT"}},
            {NotAllowedOnType, "NotAllowedOnType",
                {.wire = "ACTION_NOT_ALLOWED_ON_TARGET_SPACE_OBJECT_TYPE",
                    .locaKey = "LOCA_JUMPGATE_ONLY_ON_OWN_SPACE_OBJECT"}},
            {MissingTechnologies, "MissingTechnologies",
                {.wire = "TECHNOLOGY_REQUIRED_TARGET_SPACE_OBJECT", .locaKey = "LOCA_JUMPGATE_TECHNOLOGY_REQUIRED"}},
            {TargetCooldown, "TargetCooldown",
                {.wire = "JUMPGATE_TARGET_SPACE_OBJECT_COOLDOWN",
                    .locaKey = "LOCA_JUMPGATE_TARGET_SPACE_OBJECT_COOLDOWN"}},
            {NotEnoughShips, "NotEnoughShips"},
            {NoShipSelected, "NoShipSelected"},
        });
    return table;
}

Localizable JumpGateError::LocalizedError() const {
    const JumpGateErrorType error = Error();
    Localizable text(GetLocaKey(error));
    if (error == JumpGateErrorType::TechnologyRequired) {
        text.Parameters = {GetStaticTechnologyName(BuildingTypes::JumpGate)};
    }
    return text;
}

}  // namespace zorna
