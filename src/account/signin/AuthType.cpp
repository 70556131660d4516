#include "account/signin/AuthType.h"

#include "core/enums/EnumTable.h"
#include "core/enums/Unknown.h"

namespace zorna {

static_assert(kUnknown<AuthType> == AuthType::Unknown);

template <>
const EnumTable& TableOf<AuthType>() {
    using enum AuthType;
    static const EnumTable table(Unknown,
        {
            {Wendmark, "Wendmark", {.wire = "credentials"}},
            {Device, "Device"},
            {Facebook, "Facebook", {.wire = "facebook"}},
            {Google, "Google", {.wire = "google"}},
            {Apple, "Apple", {.wire = "apple"}},
            {Unknown, "Unknown"},
        });
    return table;
}

}  // namespace zorna
