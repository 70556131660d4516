/*
 * Treats an answer without headers as one no server gave, and lets kNotSent through regardless.
 */
#include "api/responses/ClearAnswer.h"

#include "api/interceptors/NotSent.h"

namespace zorna {

bool IsClear(std::int64_t statusCode, const HttpHeaders& headers) {
    const bool hasComeFromServer = headers.begin() != headers.end();
    return statusCode == kNotSent || (hasComeFromServer && statusCode < 500);
}

}  // namespace zorna
