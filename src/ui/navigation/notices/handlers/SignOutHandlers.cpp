#include "ui/navigation/notices/handlers/SignOutHandlers.h"

#include "core/logging/ILogger.h"
#include "shell/lifecycle/GameManager.h"

namespace zorna {
namespace {
const SignOutNotice kServiceError{"Error.Title", {"Error.ServiceError"}};
}

using namespace ApiResponseExtensions;

NoGameAccountHandler::NoGameAccountHandler(GameManager& gameManager, ModalFactory& modalFactory)
    : SignOutHandler(HasNoGameAccount, kServiceError, gameManager, modalFactory) {}

ServerAccessDeniedHandler::ServerAccessDeniedHandler(
    GameManager& gameManager, ModalFactory& modalFactory, ILogger& logger)
    : SignOutHandler(IsServerAccessDenied, {"ForbiddenError.Title", {"ForbiddenError.ServerAccessDenied"}}, gameManager,
          modalFactory)
    , m_logger(logger) {}

void ServerAccessDeniedHandler::React(const ApiResponse& response) {
    m_logger.Debug("Access to server denied. Go Back to lobby.");
    SignOutHandler::React(response);
}

DefaultErrorHandler::DefaultErrorHandler(GameManager& gameManager, ModalFactory& modalFactory)
    : SignOutHandler(
          [&gameManager](const ApiResponse& response) {
              return !gameManager.IsAllDataLoaded().Value() && IsUnknownError(response);
          },
          kServiceError, gameManager, modalFactory) {}

}  // namespace zorna
