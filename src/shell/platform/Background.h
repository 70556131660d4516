#pragma once

#include <stop_token>

#include "core/tasks/Task.h"

namespace zorna {

/// Runs work on a thread of its own, so that the main thread never waits for the disk or a long computation. The task
/// ends on the main thread. A cancellation ends it at once; the work may still go on, so it has to own what it uses.
Task<> InBackground(std::function<void()> work, std::stop_token token = {});

}  // namespace zorna
