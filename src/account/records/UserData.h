#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// The lobby user. One without an e-mail address is a guest.
struct UserData {
    std::string Id;
    std::string Locale;
    std::string Email;
    std::string DisplayName;
    /// When the address was confirmed, as the lobby writes it.
    std::string Validated;
    bool operator==(const UserData&) const = default;
};
template <>
const RecordTable& Wire<UserData>();

}  // namespace zorna
