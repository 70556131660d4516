#pragma once

#include <string>

namespace zorna::practice {

/// What the server says to players, in the languages that it speaks.
struct Text {
    std::string English;
    std::string German;

    /// The text for a locale. All whose language is neither read English.
    const std::string& In(const std::string& locale) const { return locale.starts_with("de") ? German : English; }
};

}  // namespace zorna::practice
