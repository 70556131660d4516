/*
 * Gives names and text keys to the reasons why the store could not start and why a purchase
 * failed. The two enums have separate tables, so a reason found in both, such as
 * PurchasingUnavailable, reads differently at start and at purchase. Many purchase failures share
 * one text about delivery; code that must tell them apart has to look at the enum value, not at
 * the message. Each table is built on first use and then kept.
 */
#include "shop/records/StoreReasons.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<InitializationFailureReason>() {
    using enum InitializationFailureReason;
    // Unknown is both the fallback and a row with its own text, so an unforeseen reason still has
    // something to show. None has no text key; check for it before showing a message.
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "DMStore.Unknown"}},
            {PurchasingUnavailable, "PurchasingUnavailable", {.locaKey = "DMStore.PurchasingUnavailable"}},
            {NoProductsAvailable, "NoProductsAvailable", {.locaKey = "DMStore.NoProductsAvailable"}},
            {AppNotKnown, "AppNotKnown", {.locaKey = "DMStore.AppNotKnown"}},
            {None, "None"},
        });
    return table;
}

// The rows fall into groups. Those with a wire name in capitals all share the delivery text. Of
// those without one, most have a text of their own, while a few, such as NetworkError and
// RiskControlTriggered, share the delivery text as well.
template <>
const EnumTable& TableOf<FailureReason>() {
    using enum FailureReason;
    // The table outlives this local pointer, but the literal it points to has static storage, so
    // the rows that use it stay valid.
    constexpr const char* kNotDelivered = "DMStore.PurchaseFailed.DeliverInAppPaymentFailed";
    // A wire name is a spelling agreed with the sender and is independent of the enumerator:
    // ReceiptTransactionMismatch goes with "RECEIPT_TRANSACTION_MISSMATCH", double S included. Do
    // not derive one from the other or tidy it here alone. For a new reason, give a wire name if
    // it arrives under another spelling, and choose between a text of its own and kNotDelivered.
    // TooManyRequests and AccountBanned, for example, both lead to the same message. As in the
    // table above, None has no text.
    static const EnumTable table(Unknown,
        {
            {PurchasingUnavailable, "PurchasingUnavailable",
                {.locaKey = "DMStore.PurchaseFailed.PurchasingUnavailable"}},
            {ExistingPurchasePending, "ExistingPurchasePending",
                {.locaKey = "DMStore.PurchaseFailed.ExistingPurchasePending"}},
            {ProductUnavailable, "ProductUnavailable", {.locaKey = "DMStore.PurchaseFailed.ProductUnavailable"}},
            {SignatureInvalid, "SignatureInvalid", {.locaKey = "DMStore.PurchaseFailed.SignatureInvalid"}},
            {UserCancelled, "UserCancelled", {.locaKey = "DMStore.PurchaseFailed.UserCancelled"}},
            {PaymentDeclined, "PaymentDeclined", {.locaKey = "DMStore.PurchaseFailed.PaymentDeclined"}},
            {DuplicateTransaction, "DuplicateTransaction", {.locaKey = "DMStore.PurchaseFailed.DuplicateTransaction"}},
            {Unknown, "Unknown", {.locaKey = "DMStore.PurchaseFailed.Unknown"}},
            {NoReceipt, "NoReceipt", {.locaKey = "DMStore.PurchaseFailed.NoReceipt"}},
            {BadReceipt, "BadReceipt", {.locaKey = "DMStore.PurchaseFailed.BadReceipt"}},
            {ServiceError, "ServiceError", {.wire = "SERVICE_ERROR", .locaKey = kNotDelivered}},
            {InvalidRequestBody, "InvalidRequestBody", {.wire = "INVALID_REQUEST_BODY", .locaKey = kNotDelivered}},
            {InputValidationFailure, "InputValidationFailure",
                {.wire = "INPUT_VALIDATION_FAILURE", .locaKey = kNotDelivered}},
            {MissingParameter, "MissingParameter", {.wire = "MISSING_PARAMETER", .locaKey = kNotDelivered}},
            {Unauthorized, "Unauthorized", {.wire = "UNAUTHORIZED", .locaKey = kNotDelivered}},
            {AccountBanned, "AccountBanned", {.wire = "ACCOUNT_BANNED", .locaKey = kNotDelivered}},
            {ServerLoginNotPossible, "ServerLoginNotPossible",
                {.wire = "SERVER_LOGIN_NOT_POSSIBLE", .locaKey = kNotDelivered}},
            {UserNotAllowed, "UserNotAllowed", {.wire = "USER_NOT_ALLOWED", .locaKey = kNotDelivered}},
            {GameEnvironmentAccessDenied, "GameEnvironmentAccessDenied",
                {.wire = "GAME_ENVIRONMENT_ACCESS_DENIED", .locaKey = kNotDelivered}},
            {IncompatibleAppVersion, "IncompatibleAppVersion",
                {.wire = "INCOMPATIBLE_APP_VERSION", .locaKey = kNotDelivered}},
            {ResourceNotFound, "ResourceNotFound", {.wire = "RESOURCE_NOT_FOUND", .locaKey = kNotDelivered}},
            {ReceiptInvalid, "ReceiptInvalid", {.wire = "RECEIPT_INVALID", .locaKey = kNotDelivered}},
            {ReceiptTransactionMismatch, "ReceiptTransactionMismatch",
                {.wire = "RECEIPT_TRANSACTION_MISSMATCH", .locaKey = kNotDelivered}},
            {PurchasePending, "PurchasePending", {.wire = "PURCHASE_PENDING", .locaKey = kNotDelivered}},
            {PurchaseTokenInvalid, "PurchaseTokenInvalid",
                {.wire = "PURCHASE_TOKEN_INVALID", .locaKey = kNotDelivered}},
            {PaymentDeliveredToOtherAccount, "PaymentDeliveredToOtherAccount",
                {.wire = "PAYMENT_DELIVERED_TO_OTHER_ACCOUNT", .locaKey = kNotDelivered}},
            {TooManyRequests, "TooManyRequests", {.wire = "TOO_MANY_REQUESTS", .locaKey = kNotDelivered}},
            {InternalServerError, "InternalServerError", {.wire = "INTERNAL_SERVER_ERROR", .locaKey = kNotDelivered}},
            {NotImplemented, "NotImplemented", {.wire = "NOT_IMPLEMENTED", .locaKey = kNotDelivered}},
            {None, "None"},
            {OrderStateFailed, "OrderStateFailed", {.locaKey = kNotDelivered}},
            {NetworkError, "NetworkError", {.locaKey = kNotDelivered}},
            {PmsTypeMismatch, "PmsTypeMismatch", {.locaKey = kNotDelivered}},
            {AppNotReleasedInStoreCountry, "AppNotReleasedInStoreCountry",
                {.locaKey = "DMStore.PurchaseFailed.AppNotReleasedInStoreCountry"}},
            {NotLoggedIn, "NotLoggedIn", {.locaKey = "DMStore.PurchaseFailed.NotLoggedIn"}},
            {NotOwned, "NotOwned", {.locaKey = "DMStore.PurchaseFailed.NotOwned"}},
            {CountryOrRegionNotSupported, "CountryOrRegionNotSupported",
                {.locaKey = "DMStore.PurchaseFailed.CountryOrRegionNotSupported"}},
            {RiskControlTriggered, "RiskControlTriggered", {.locaKey = kNotDelivered}},
            {NoPaymentResult, "NoPaymentResult", {.locaKey = kNotDelivered}},
        });
    // Returned by reference to the one static table, so callers may keep the reference.
    return table;
}

}  // namespace zorna
