#pragma once

#include <string_view>

namespace zorna {

/// What a form asks of an input field, and the key of what the player reads when the field's text does not fit.
struct PropertySetting {
    std::string_view ValidationErrorLocaKey = "General.FieldRequired";
    bool AllowEmpty = false;
    /// The text needs at least 10 characters, with a capital letter, a small one and a digit.
    bool ValidatePassword = false;
    bool ValidateEmail = false;
};

/// The fields of the forms around the player's account.
namespace FormField {
inline constexpr PropertySetting kEmail{.ValidationErrorLocaKey = "General.EmptyOrInvalidEmail", .ValidateEmail = true};
inline constexpr PropertySetting kAnyEmail{.ValidationErrorLocaKey = "General.EmptyEmail"};
inline constexpr PropertySetting kPassword{.ValidationErrorLocaKey = "General.InvalidPassword"};
inline constexpr PropertySetting kNewPassword{
    .ValidationErrorLocaKey = "General.InvalidPassword", .ValidatePassword = true};
inline constexpr PropertySetting kPasswordOfOtherAccount{.ValidationErrorLocaKey = "General.EmptyPassword"};
inline constexpr PropertySetting kDevice{.ValidationErrorLocaKey = "General.EmptyDevice"};
inline constexpr PropertySetting kCode{.ValidationErrorLocaKey = "General.EmptyCode"};
}  // namespace FormField

}  // namespace zorna
