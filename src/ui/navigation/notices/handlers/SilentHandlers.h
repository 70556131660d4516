#pragma once

#include "ui/navigation/notices/handlers/FailureHandler.h"

namespace zorna {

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

}  // namespace zorna
