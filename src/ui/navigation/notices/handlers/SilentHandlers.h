#pragma once

#include "ui/navigation/notices/handlers/FailureHandler.h"

namespace zorna {

class GameManager;

/// Not every lobby can tell the payments of an account.
class NotImplementedPaymentErrorHandler final : public FailureHandler {
public:
    NotImplementedPaymentErrorHandler();
};

/// The store's products are asked for again in a while.
class InternalServerErrorHandler final : public FailureHandler {
public:
    InternalServerErrorHandler();
};

/// Without news the lobby is as open as with them.
class PromotionsHandler final : public FailureHandler {
public:
    PromotionsHandler();
};

/// What the running game reads again and again by itself: the next time brings what this one did not.
class RefreshHandler final : public FailureHandler {
public:
    explicit RefreshHandler(const GameManager& gameManager);
};

}  // namespace zorna
