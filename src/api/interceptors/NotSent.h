#pragma once

#include <string>

#include "api/transport/HttpMessages.h"
#include "core/time/Clock.h"

namespace zorna {

/// How long an order may wait for each thing that it needs before it goes out. All others stand behind it.
inline constexpr Milliseconds kBeforeSending = std::chrono::seconds(30);

/// Whether an order that was given then may still go out. Later the player has other plans, and gives it again himself.
bool IsStillMeant(TimePoint given);

/// The status of an answer that the client makes up for a request that it keeps to itself.
inline constexpr std::int64_t kNotSent = 444;

/// Such an answer, with the key of the text that tells the player why.
Answer NotSent(std::shared_ptr<const RequestMessage> request, std::string error);

}  // namespace zorna
