#pragma once

#include <any>
#include <optional>
#include <string>

#include "core/localization/FontController.h"
#include "core/values/Color.h"

namespace zorna {

/// One choice of a dropdown.
struct DropdownOption {
    std::string Text;
    /// The name of a sprite, which is drawn in this colour.
    std::string Image;
    Color ImageColor = {1, 1, 1, 1};
    /// What the screen keeps with the choice; often nothing.
    std::any Data;
    /// The colour of a choice that is one.
    std::optional<Color> Background;
    /// The font of a choice with letters of its own; else that of the player's language.
    std::string Font;

    /// The data; none when it is not of this type.
    template <class T>
    const T* GetData() const {
        return std::any_cast<T>(&Data);
    }
};

/// `OptionData("Attack", MissionTypes::Attacking)`
template <class T>
DropdownOption OptionData(std::string text, T data, std::string image = {}, Color color = {1, 1, 1, 1}) {
    return {.Text = std::move(text), .Image = std::move(image), .ImageColor = color, .Data = std::move(data)};
}

/// The value is kept as a 64-bit number.
inline DropdownOption DropdownColorOption(std::string text, Color color, std::int64_t value) {
    return {.Text = std::move(text), .Data = value, .Background = color};
}

/// A language by its own name; the name of its culture is kept as a text.
inline DropdownOption LocaleDropdownOption(std::string text, std::string sprite, std::string localeIdentifier) {
    const std::string font = FontController::GetFontForDisplayLanguage(localeIdentifier);
    return {.Text = std::move(text), .Image = std::move(sprite), .Data = std::move(localeIdentifier), .Font = font};
}

}  // namespace zorna
