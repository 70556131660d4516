#pragma once

#include <string>
#include <string_view>

namespace zorna {

/// The sprite of servers for all countries.
inline constexpr const char* kNoCountry = "EU";
/// The sprite of all kinds of servers together.
inline constexpr const char* kAnyServerCategory = "serverCategory";

/// "Balanced". A kind that the client has no words for keeps the lobby's name.
std::string NameOfServerCategory(const std::string& category);
/// "French". A language that the client has no words for is called as those call it who speak it.
std::string NameOfLanguage(const std::string& locale);

}  // namespace zorna
