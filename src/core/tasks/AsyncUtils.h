#pragma once

#include <stop_token>

#include "core/tasks/Task.h"
#include "core/time/Clock.h"

namespace zorna {

/// Ends after the delay, or as cancelled when the token is.
Task<> Delay(Milliseconds delay, std::stop_token token = {});

/// Puts a new source in the place of one and cancels the old: what starts in answer to that is not cancelled.
void Renew(std::stop_source& source);

}  // namespace zorna
