#pragma once

#include <string>
#include <string_view>

namespace zorna {

/// The player's culture: how the display language writes numbers and dates. Whoever changes the language sets it.
namespace Culture {

/// The name of the culture, "en-GB" before another is set.
const std::string& Current();
void SetCurrent(const std::string& name);

}  // namespace Culture

/// The language of a locale: "de" of "de-DE".
std::string GetLanguageFromLocale(std::string_view code);
/// The region of a locale: "DE" of "de-DE"; nothing for a code of fewer or more parts.
std::string GetRegionFromLocale(std::string_view code);
/// The language in which the forum and the support are opened.
std::string CurrentWendmarkSupportLanguage();

}  // namespace zorna
