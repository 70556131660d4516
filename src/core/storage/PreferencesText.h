#pragma once

#include <optional>

#include "core/storage/IPreferences.h"

/// The file format of the preferences. One entry a line: its type (t text, i integer, n number), the key, a tab, the
/// value. Backslash, tab and line break are escaped as in C. The last line counts the entries, so that a file that was
/// cut short is recognised:
///
///     t Configuration<tab>Production
///     i DisplayLanguageChosen<tab>1
///     end 2
namespace zorna::PreferencesText {

std::string Write(const PreferenceValues& values);
/// Nothing when the text is damaged.
std::optional<PreferenceValues> Read(std::string_view text);

}  // namespace zorna::PreferencesText
