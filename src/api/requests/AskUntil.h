#pragma once

#include <functional>

#include "api/transport/IAsyncClient.h"

namespace zorna {

/// A request that any of two tokens cancels.
ApiTask AskUntil(std::stop_token first, std::stop_token second, std::function<ApiTask(std::stop_token)> ask);

}  // namespace zorna
