#pragma once

#include <string>
#include <string_view>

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
struct Content {
    PreferenceValues Values;
    /// False when lines are missing or broken; the values are then those of the lines that can be read.
    bool IsWhole = false;
};
Content Read(std::string_view text);

}  // namespace zorna::PreferencesText
