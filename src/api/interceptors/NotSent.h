#pragma once

#include <string>

#include "api/transport/HttpMessages.h"
#include "core/time/Clock.h"

namespace zorna {

/// How long an order may wait for each thing that it needs before it is sent. All other writes wait behind it.
inline constexpr Milliseconds kBeforeSending = std::chrono::seconds(30);

/// Whether an order given at that time may still be sent. Later the player has other plans, and can give it again.
bool IsStillMeant(TimePoint given);

/// The status of an answer that the client makes up for a request that it keeps to itself.
inline constexpr std::int64_t kNotSent = 444;

/// The client's own answer to a request that it has not sent. `error` is the key of the text that tells the player why.
Answer NotSent(std::shared_ptr<const RequestMessage> request, std::string error);

}  // namespace zorna
