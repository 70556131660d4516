#include "fleet/records/WreckFieldErrors.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<WreckFieldRequest::GamePlayErrorType>() {
    using enum WreckFieldRequest::GamePlayErrorType;
    static const EnumTable table(Unknown, "Wreckfield.Request.GamePlayError.",
        {
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR"}},
            {ServiceError, "ServiceError", kShownServiceError},
            {InvalidAPISecurityToken, "InvalidAPISecurityToken",
                {.wire = "INVALID_API_SECURITY_TOKEN", .locaKey = "LOCA_INVALID_API_SECURITY_TOKEN"}},
            {TechnologyRequired, "TechnologyRequired"},
            {TechnologyIsBusy, "TechnologyIsBusy"},
            {FleetOccupied, "FleetOccupied"},
        });
    return table;
}

template <>
const EnumTable& TableOf<WreckFieldRequest::ResourceNotFoundErrorType>() {
    static const auto table =
        NotFoundTable<WreckFieldRequest::ResourceNotFoundErrorType>("Wreckfield.Request.ResourceNotFoundError");
    return table;
}

}  // namespace zorna
