#pragma once

#include "api/transport/IAsyncClient.h"
#include "core/streams/Observable.h"

namespace zorna {

/// The answer as it came, at the end of the next frame, for callers that look at its status themselves. No value when a
/// global handler has taken it or the request was cancelled.
Observable<std::shared_ptr<ApiResponse>> AnswerOf(const ApiTask& request);

/// Whether the server has kept silent. It may have done what was sent all the same.
bool IsLost(const ApiResponse& answer);

}  // namespace zorna
