#pragma once

#include <string>
#include <string_view>

#include "api/transport/HttpMessages.h"

namespace zorna {

/// Addresses and bodies as log lines and crash reports may show them: what belongs to the player alone is left out.

/// The address with each secret segment blanked, such as the e-mail and the code of a password recovery.
std::string RedactAddress(ApiType api, std::string_view address);

/// The beginning of a body, with the values of tokens, passwords and the like blanked; nothing at all of lobby answers
/// and of the security token's own answer. What the request held of that kind is blanked wherever it is repeated.
std::string RedactBody(const RequestMessage& request, const HttpHeaders& answered, std::string_view body);

/// Any text that a server answered, without mail addresses and without what the request held in confidence.
std::string RedactText(const RequestMessage& request, const HttpHeaders& answered, std::string_view text);

}  // namespace zorna
