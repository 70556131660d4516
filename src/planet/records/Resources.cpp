#include "planet/records/Resources.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<ResourcesErrorType>() {
    using enum ResourcesErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kShownServiceError},
            {SpaceObjectNotOwnedByPlayer, "SpaceObjectNotOwnedByPlayer",
                {.wire = "SPACE_OBJECT_NOT_OWNED_BY_PLAYER", .locaKey = "Error.Resources.SpaceObjectNotOwnedByPlayer"}},
        });
    return table;
}

}  // namespace zorna
