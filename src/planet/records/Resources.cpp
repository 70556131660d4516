#include "planet/records/Resources.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<ResourcesErrorType>() {
    using enum ResourcesErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR", .ignore = true}},
            {ServiceError, "ServiceError", {.wire = "SERVICE_ERROR", .locaKey = "Error.ServiceError"}},
            {SpaceObjectNotOwnedByPlayer, "SpaceObjectNotOwnedByPlayer",
                {.wire = "SPACE_OBJECT_NOT_OWNED_BY_PLAYER", .locaKey = "Error.Resources.SpaceObjectNotOwnedByPlayer"}},
        });
    return table;
}

}  // namespace zorna
