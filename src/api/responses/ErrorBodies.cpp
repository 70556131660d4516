/*
 * Supplies the tables and the lookups behind the error bodies. A Wire table maps the JSON of a
 * body to its members, among them the list of error names. DecidingError matches that list against
 * the table of the feature's enum, and the member it finds leads to the text for the player. The
 * tables are local statics, built on first use and shared afterwards.
 */
#include "api/responses/ErrorBodies.h"

#include "api/responses/CommonErrors.h"
#include "core/collections/Texts.h"
#include "core/enums/Officers.h"
#include "core/json/Record.h"

namespace zorna {

Localizable ErrorBody::LocalizedError() const {
    return {IsBlank(Message) ? ErrorObject{Message, ErrorTypes}.GetErrorLocaKey() : Message};
}

// The server's order decides, not the table's. With the 403 table, SERVICE_ERROR followed by
// VACATION_MODE gives VacationMode: the first name is found but ignored. Names that the table
// lacks are skipped too. EnumError casts the result to its enum, so Unknown has to keep the value
// 0.
std::int64_t DecidingError(const EnumTable& table, const std::vector<std::string>& names) {
    for (const std::string& name : names) {
        const EnumMember* member = table.FindWireText(name);
        if (member != nullptr && !member->attributes.ignore) {
            return member->value;
        }
    }
    return 0;
}

template <>
const EnumTable& TableOf<RequiredLockErrorType>() {
    using enum RequiredLockErrorType;
    // ServiceError has no ignore mark here, unlike in the 403 table, so it is not passed over when
    // a 423 is decided.
    static const EnumTable table(Unknown, "Error.Lock.",
        {
            {Unknown, "Unknown", kUnknownError},
            {Locked, "Locked", {.locaKey = "Error.BuildList.Locked"}},
            {ServiceError, "ServiceError", {.locaKey = "Error.BuildList.ServiceError"}},
            {SessionInitializationLocked, "SessionInitializationLocked"},
            {PlayerInitializationLocked, "PlayerInitializationLocked"},
        });
    return table;
}

template <>
const EnumTable& TableOf<ForbiddenErrorType>() {
    using enum ForbiddenErrorType;
    // Unknown and ServiceError are ignored, so a 403 that names nothing else ends as Unknown.
    static const EnumTable table(Unknown, "ForbiddenError.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {ServerAccessDenied, "ServerAccessDenied", kServerAccessDenied},
            {PlayerBanned, "PlayerBanned", kPlayerBanned},
            {MissingOfficer, "MissingOfficer", {.locaKey = "MISSING_OFFICER"}},
            {GatewayError, "GatewayError", kGatewayError},
            {VacationMode, "VacationMode", kVacationMode},
            {FeatureDisabled, "FeatureDisabled", kFeatureDisabled},
            {ConversationMessageAdmin, "ConversationMessageAdmin"},
            {ItemAlreadyBought, "ItemAlreadyBought", {.locaKey = "Generic.Items.ItemAlreadyBought"}},
            {AlliancePermissionsInsufficient, "AlliancePermissionsInsufficient"},
        });
    return table;
}

template <>
const EnumTable& TableOf<ResourceNotFoundErrorType>() {
    using enum ResourceNotFoundErrorType;
    // With kShownServiceError, a 404 that lists SERVICE_ERROR before RESOURCE_NOT_FOUND resolves
    // to ServiceError.
    static const EnumTable table(Unknown, "Error.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kShownServiceError},
            {ResourceNotFound, "ResourceNotFound"},
        });
    return table;
}

// Where Error() picks one member, this keeps the length and order of the list, with ignored names
// and duplicates.
std::vector<ForbiddenErrorType> General::Errors(const ForbiddenError& error) {
    std::vector<ForbiddenErrorType> errors;
    for (const std::string& name : error.ErrorTypes) {
        errors.push_back(ToEnum<ForbiddenErrorType>(name));
    }
    return errors;
}

template <>
const RecordTable& Wire<ErrorBody>() {
    static const RecordTable table =
        TableFor<ErrorBody>({{"message", &ErrorBody::Message}, {"errorTypes", &ErrorBody::ErrorTypes}});
    return table;
}

// Describes one element of the list that ValidationError reads from "validationErrors".
template <>
const RecordTable& Wire<ValidationErrorResponse>() {
    using T = ValidationErrorResponse;
    static const RecordTable table = TableFor<T>({{"name", &T::Name}, {"details", &T::Details}});
    return table;
}

template <>
const RecordTable& Wire<MissingParameterResponse>() {
    using T = MissingParameterResponse;
    static const RecordTable table = TableFor<T>({{"name", &T::Name}, {"in", &T::In}, {"details", &T::Details}});
    return table;
}

template <>
const RecordTable& Wire<ValidationError>() {
    using T = ValidationError;
    // The inherited message and names are listed again, because the fallback to the form of
    // ErrorBody serves only types without a table of their own.
    static const RecordTable table = TableFor<T>({{"message", &T::Message}, {"errorTypes", &T::ErrorTypes},
        {"validationErrors", &T::ValidationErrors}, {"missingParameters", &T::MissingParameters}});
    return table;
}

template <>
const RecordTable& Wire<General::ForbiddenError>() {
    using T = General::ForbiddenError;
    static const RecordTable table = TableFor<T>({{"message", &T::Message}, {"errorTypes", &T::ErrorTypes},
        {"feature", &T::Feature}, {"officerId", &T::Officer}});
    return table;
}

template <>
const RecordTable& Wire<General::ResourceNotFoundError>() {
    using T = General::ResourceNotFoundError;
    static const RecordTable table =
        TableFor<T>({{"message", &T::Message}, {"errorTypes", &T::ErrorTypes}, {"resourceType", &T::Resource}});
    return table;
}

}  // namespace zorna
