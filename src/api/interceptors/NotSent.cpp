#include "api/interceptors/NotSent.h"

#include "api/responses/ApiResponse.h"

namespace zorna {

bool IsStillMeant(TimePoint given) { return Clock::Current().UtcNow() - given < std::chrono::minutes(1); }

Answer NotSent(std::shared_ptr<const RequestMessage> request, std::string error) {
    const ResponseMessage message{.StatusCode = kNotSent};
    const auto response = std::make_shared<ApiResponse>(message, std::move(request), "");
    response->SetApiError(ApiError({std::move(error)}));
    return {message, response};
}

}  // namespace zorna
