#pragma once

#include "api/transport/IAsyncClient.h"
#include "core/streams/Observable.h"

namespace zorna {

/// The answer as it is, at the end of the next frame, for whoever looks at its status itself. No value when a global
/// handler has taken it or the request was cancelled.
Observable<std::shared_ptr<ApiResponse>> AnswerOf(const ApiTask& request);

/// The server has kept silent: what was sent may be done all the same.
bool IsLost(const ApiResponse& answer);

}  // namespace zorna
