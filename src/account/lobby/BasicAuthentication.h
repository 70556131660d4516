#pragma once

#include <string>
#include <string_view>

namespace zorna {

/// The value of an "Authorization" header. The lobby reads ISO-8859-1; letters beyond it arrive as "?".
std::string BasicAuthentication(std::string_view user, std::string_view password);

}  // namespace zorna
