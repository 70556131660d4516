#pragma once

#include "api/requests/JsonBodies.h"

namespace zorna {

/// The number of a member as the text that some bodies want; null for `Unknown`.
template <Enumeration E>
JsonAny NumberAsText(E member) {
    return member != E::Unknown ? JsonAny(std::to_string(static_cast<int>(member))) : JsonAny(nullptr);
}

}  // namespace zorna
