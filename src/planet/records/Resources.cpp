/*
 * Gives the errors around a place's resources their names and text keys, with a common key prefix,
 * in a table built on first use.
 */
#include "planet/records/Resources.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<ResourcesErrorType>() {
    using enum ResourcesErrorType;
    static const EnumTable table(Unknown, "Error.Resources.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kShownServiceError},
            {SpaceObjectNotOwnedByPlayer, "SpaceObjectNotOwnedByPlayer"},
        });
    return table;
}

}  // namespace zorna
