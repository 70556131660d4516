#pragma once

#include "ui/navigation/notices/LobbyFailure.h"
#include "ui/navigation/notices/handlers/FailureHandler.h"

namespace zorna {

/// Tells the player of the lobby's failures that no other handler has taken.
class LobbyErrorHandler final : public FailureHandler {
public:
    explicit LobbyErrorHandler(LobbyFailure& failure)
        : FailureHandler(ApiResponseExtensions::IsUnknownError)
        , m_failure(failure) {}

private:
    void React(const ApiResponse& response) override { m_failure.Show(response); }

    LobbyFailure& m_failure;
};

}  // namespace zorna
