#pragma once

#include <string>

#include "api/transport/HttpMessages.h"

namespace zorna {

/// The status of an answer that the client makes up for a request that it keeps to itself.
inline constexpr std::int64_t kNotSent = 444;

/// Such an answer, with the key of the text that tells the player why.
Answer NotSent(std::shared_ptr<const RequestMessage> request, std::string error);

}  // namespace zorna
