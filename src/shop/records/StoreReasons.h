#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

/// Why the phone's store sells nothing; `None` when it does.
enum class InitializationFailureReason { Unknown, PurchasingUnavailable, NoProductsAvailable, AppNotKnown, None };
template <>
const EnumTable& TableOf<InitializationFailureReason>();

/// How a purchase in the phone's store has ended.
enum class FailureReason {
    // What the store itself says
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
    NoReceipt,
    BadReceipt,
    // What the lobby answers when it is to credit the purchase
    ServiceError,
    InvalidRequestBody,
    InputValidationFailure,
    MissingParameter,
    Unauthorized,
    AccountBanned,
    ServerLoginNotPossible,
    UserNotAllowed,
    GameEnvironmentAccessDenied,
    IncompatibleAppVersion,
    ResourceNotFound,
    ReceiptInvalid,
    ReceiptTransactionMismatch,
    PurchasePending,
    PurchaseTokenInvalid,
    PaymentDeliveredToOtherAccount,
    TooManyRequests,
    InternalServerError,
    NotImplemented,
    /// The purchase has succeeded.
    None,
    // What other stores say
    OrderStateFailed,
    NetworkError,
    PmsTypeMismatch,
    AppNotReleasedInStoreCountry,
    NotLoggedIn,
    NotOwned,
    CountryOrRegionNotSupported,
    RiskControlTriggered,
    NoPaymentResult,
};
template <>
const EnumTable& TableOf<FailureReason>();

}  // namespace zorna
