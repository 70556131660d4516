#pragma once

#include <functional>
#include <optional>
#include <stop_token>

#include "core/tasks/Task.h"
#include "core/time/Clock.h"

namespace zorna {

class TimeoutError : public std::runtime_error {
public:
    TimeoutError()
        : std::runtime_error("the operation has timed out") {}
};

inline constexpr Milliseconds kPollDelay{25};

/// Ends after the delay, or as cancelled when the token is.
Task<> Delay(Milliseconds delay, std::stop_token token = {});

/// Polls until the condition holds. A cancellation ends the wait normally; running out of time fails it with
/// `TimeoutError`.
Task<> WaitUntilAsync(std::stop_token token, std::function<bool()> condition, Milliseconds pollDelay = kPollDelay,
    std::optional<Milliseconds> timeout = {});
Task<> WaitWhileAsync(std::stop_token token, std::function<bool()> condition, Milliseconds pollDelay = kPollDelay,
    std::optional<Milliseconds> timeout = {});

/// Puts a new source in the place of one and cancels the old: what starts in answer to that is not cancelled.
void Renew(std::stop_source& source);

}  // namespace zorna
