#pragma once

#include <string>
#include <string_view>

#include "api/transport/HttpMessages.h"

namespace zorna {

/// Addresses and bodies as log lines and crash reports may show them: what belongs to the player alone is left out.

/// The address with each secret segment blanked, such as the e-mail and the code of a password recovery.
std::string RedactAddress(ApiType api, std::string_view address);

/// The body with the values of tokens, passwords and the like blanked; nothing at all of lobby answers and of the
/// security token's own answer.
std::string RedactBody(ApiType api, std::string_view address, std::string_view body);

}  // namespace zorna
