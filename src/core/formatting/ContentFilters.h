#pragma once

#include <string>
#include <string_view>

/// Keeps links to certain sites out of what players write.
namespace zorna::ContentFilters {

/// Part of the host of an address that nobody is sent to.
inline constexpr std::string_view kBlockedDomains[] = {"zorna-tools.example"};
/// The address to which a blocked one leads instead.
inline constexpr std::string_view kReplacementUrl = "https://wendmark.example/";

/// The replacement for a blocked address; anything else comes back as it is.
std::string FilterBlacklistedDomainsFromUrl(std::string_view url);
/// Replaces every blocked address in a plain text.
std::string FilterBlacklistedDomainsFromUrls(std::string_view text);

}  // namespace zorna::ContentFilters
