#pragma once

#include <string>

#include "api/transport/HttpMessages.h"
#include "core/time/Clock.h"

namespace zorna {

/// How long an order may wait for each thing that it needs before it goes out. All others stand behind it.
inline constexpr Milliseconds kBeforeSending = std::chrono::seconds(30);

/// How long an order may go out again by itself. Later the player has other plans, and gives it again himself.
inline constexpr Milliseconds kStillMeant = std::chrono::minutes(1);

/// The status of an answer that the client makes up for a request that it keeps to itself.
inline constexpr std::int64_t kNotSent = 444;

/// Such an answer, with the key of the text that tells the player why.
Answer NotSent(std::shared_ptr<const RequestMessage> request, std::string error);

}  // namespace zorna
