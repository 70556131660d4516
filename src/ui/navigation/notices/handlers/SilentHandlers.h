#pragma once

#include "ui/navigation/notices/handlers/FailureHandler.h"

namespace zorna {

class GameManager;

/// Lets it pass in silence when a lobby cannot tell the payments of an account: not every lobby can.
class NotImplementedPaymentErrorHandler final : public FailureHandler {
public:
    NotImplementedPaymentErrorHandler();
};

/// Lets failed requests for the store's products pass in silence, as the products are asked for again in a while.
class InternalServerErrorHandler final : public FailureHandler {
public:
    InternalServerErrorHandler();
};

/// Lets failed requests for news pass in silence, as the lobby works as well without them.
class PromotionsHandler final : public FailureHandler {
public:
    PromotionsHandler();
};

/// Lets failures pass in silence when the running game reads something again by itself: the next time brings what is
/// missing.
class RefreshHandler final : public FailureHandler {
public:
    explicit RefreshHandler(const GameManager& gameManager);
};

}  // namespace zorna
