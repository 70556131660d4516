#include "ui/navigation/notices/handlers/SilentHandlers.h"

#include <regex>

#include "shell/lifecycle/GameManager.h"

namespace zorna {
namespace {

bool IsUnknownPayment(const ApiResponse& response) {
    static const std::regex path(R"(account/[0-9A-Fa-f\-]{36}/payments)", std::regex::optimize);
    return response.Code() == 501 && response.ResolveError() == "NOT_IMPLEMENTED" &&
           std::regex_search(response.Url(), path);
}

bool IsProductsFailure(const ApiResponse& response) {
    return response.Code() == 500 && response.ResolveError() == "INTERNAL_SERVER_ERROR" &&
           response.Url().find("player/me/store/products?appId") != std::string::npos;
}

bool IsPromotions(const ApiResponse& response) { return response.Url().starts_with("user/me/promotions?"); }

bool IsRefresh(const ApiResponse& response) {
    static const std::regex path(
        R"((events|player/me(|/fleetOperations|/unionFleets|/messageCategories|/conversations/stats)"
        R"(|/immersivePlayerIntroduction/chapters|/spaceObject/current(|/buildLists))"
        R"(|/spaceObject/\d+/technologies/minimal))(\?.*)?)",
        std::regex::optimize);
    return response.Method() == "GET" && std::regex_match(response.Url(), path);
}

bool IsServersFault(const ApiResponse& response) {
    constexpr std::int64_t kNoAnswer = 408;
    return response.Code() >= 500 || response.Code() == kNoAnswer;
}

}  // namespace

NotImplementedPaymentErrorHandler::NotImplementedPaymentErrorHandler()
    : FailureHandler(IsUnknownPayment) {}

InternalServerErrorHandler::InternalServerErrorHandler()
    : FailureHandler(IsProductsFailure) {}

PromotionsHandler::PromotionsHandler()
    : FailureHandler(IsPromotions) {}

RefreshHandler::RefreshHandler(const GameManager& gameManager)
    : FailureHandler([&gameManager](const ApiResponse& response) {
        return gameManager.IsAllDataLoaded().Value() && IsServersFault(response) && IsRefresh(response);
    }) {}

}  // namespace zorna
