#pragma once

#include <stop_token>

#include "core/tasks/Task.h"

namespace zorna {

class ContentStore;

/// Reads the texts that the content server has renewed since the client was made.
Task<> UseRemoteWords(const ContentStore& content, std::stop_token token);

}  // namespace zorna
