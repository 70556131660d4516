#pragma once

#include "api/transport/HttpMessages.h"

namespace zorna {

/// Whether an answer says what has become of a write. A failure of the server's own leaves that open, as does an answer
/// that the client made up because there was none; what was never sent has changed nothing.
bool IsClear(std::int64_t statusCode, const HttpHeaders& headers);

}  // namespace zorna
