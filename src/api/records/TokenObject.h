#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// A token by itself: a game session, or a game server's security token.
struct TokenObject {
    std::string Token;
    bool operator==(const TokenObject&) const = default;
};
template <>
const RecordTable& Wire<TokenObject>();

}  // namespace zorna
