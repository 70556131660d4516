#pragma once

#include <functional>

#include "api/transport/IAsyncClient.h"

namespace zorna {

/// Asks the lobby once. The request ends when the source stops, which the token stops, too.
ApiTask AskUntil(std::function<ApiTask(std::stop_token)> ask, std::stop_source end, std::stop_token token);

}  // namespace zorna
