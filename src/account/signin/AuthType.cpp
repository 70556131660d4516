#include "account/signin/AuthType.h"

namespace zorna {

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
