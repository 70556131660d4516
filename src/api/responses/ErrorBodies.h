#pragma once

#include <string>
#include <vector>

#include "core/enums/EnumTexts.h"
#include "core/json/JsonForm.h"
#include "core/results/Error.h"

namespace zorna {

enum class StaticOfficerType;

/// The part that every error body of the servers has.
struct ErrorBody : IError {
    /// The status that the error comes with, so that operations need not name it. Most errors tell that the rules of
    /// the game refuse something.
    static constexpr std::int64_t Status = 409;

    std::string Message;
    std::vector<std::string> ErrorTypes;

    /// The server's own message serves as the key. Without one, the name of the error does.
    Localizable LocalizedError() const;
    bool operator==(const ErrorBody&) const = default;
};

template <>
const RecordTable& Wire<ErrorBody>();

/// An error body without members of its own needs no table of its own.
template <class T>
    requires(std::derived_from<T, ErrorBody> && !Record<T>)
struct JsonForm<T> {
    static bool Read(JsonNode node, T& value) { return JsonForm<ErrorBody>::Read(node, value); }
};

/// The first of the names that is a member without the mark `ignore`; 0 when there is none.
std::int64_t DecidingError(const EnumTable& table, const std::vector<std::string>& names);

/// An error body that comes with another status.
template <std::int64_t Code>
struct StatusError : ErrorBody {
    static constexpr std::int64_t Status = Code;
};

/// The body of a status whose error names a feature knows. The first of the server's list decides.
template <Enumeration T, std::int64_t Code = ErrorBody::Status>
struct EnumError : StatusError<Code> {
    using ErrorType = T;

    T Error() const { return static_cast<T>(DecidingError(TableOf<T>(), this->ErrorTypes)); }
    Localizable LocalizedError() const { return {GetLocaKey(Error())}; }
    bool operator==(const EnumError&) const = default;
};

struct InvalidError : StatusError<401> {};
struct InternalServerError : StatusError<500> {};

struct ValidationErrorResponse {
    std::string Name;
    std::string Details;
    bool operator==(const ValidationErrorResponse&) const = default;
};
struct MissingParameterResponse {
    std::string Name;
    std::string In;
    std::string Details;
    bool operator==(const MissingParameterResponse&) const = default;
};
struct ValidationError : StatusError<400> {
    std::vector<ValidationErrorResponse> ValidationErrors;
    std::vector<MissingParameterResponse> MissingParameters;
    bool operator==(const ValidationError&) const = default;
};

enum class RequiredLockErrorType {
    Unknown,
    Locked,
    ServiceError,
    SessionInitializationLocked,
    PlayerInitializationLocked,
};
template <>
const EnumTable& TableOf<RequiredLockErrorType>();
struct RequiredLockError : EnumError<RequiredLockErrorType, 423> {};

enum class ForbiddenErrorType {
    Unknown,
    ServiceError,
    ServerAccessDenied,
    PlayerBanned,
    MissingOfficer,
    GatewayError,
    VacationMode,
    FeatureDisabled,
    ConversationMessageAdmin,
    ItemAlreadyBought,
    AlliancePermissionsInsufficient,
};
template <>
const EnumTable& TableOf<ForbiddenErrorType>();

enum class ResourceNotFoundErrorType { Unknown, ServiceError, ResourceNotFound };
template <>
const EnumTable& TableOf<ResourceNotFoundErrorType>();

namespace General {

struct ForbiddenError : EnumError<ForbiddenErrorType, 403> {
    /// The disabled feature.
    std::string Feature;
    /// The officer that is missing.
    StaticOfficerType Officer{};
    bool operator==(const ForbiddenError&) const = default;
};
/// Every name of the list, unknown ones as `Unknown`.
std::vector<ForbiddenErrorType> Errors(const ForbiddenError& error);

struct ResourceNotFoundError : EnumError<ResourceNotFoundErrorType, 404> {
    /// The kind of thing that was not found.
    std::string Resource;
    bool operator==(const ResourceNotFoundError&) const = default;
};

}  // namespace General

template <>
const RecordTable& Wire<ValidationError>();
template <>
const RecordTable& Wire<General::ForbiddenError>();
template <>
const RecordTable& Wire<General::ResourceNotFoundError>();

}  // namespace zorna
