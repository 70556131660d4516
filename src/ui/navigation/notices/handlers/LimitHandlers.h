#pragma once

#include "ui/navigation/notices/handlers/FailureHandler.h"

namespace zorna {

class ModalFactory;

/// Tells the player that the server asks for a pause.
class RateLimitedHandler final : public FailureHandler {
public:
    explicit RateLimitedHandler(ModalFactory& modalFactory)
        : FailureHandler(ApiResponseExtensions::IsRateLimited)
        , m_modalFactory(modalFactory) {}

private:
    void React(const ApiResponse& response) override;

    ModalFactory& m_modalFactory;
};

/// Tells the player that the server no longer speaks with this version of the app.
class OutDatedAppHandler final : public FailureHandler {
public:
    explicit OutDatedAppHandler(ModalFactory& modalFactory)
        : FailureHandler(ApiResponseExtensions::IsOutDated)
        , m_modalFactory(modalFactory) {}

private:
    void React(const ApiResponse& response) override;

    ModalFactory& m_modalFactory;
};

}  // namespace zorna
