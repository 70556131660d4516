#pragma once

#include "alliance/records/AllianceRanks.h"
#include "api/responses/ErrorBodies.h"
#include "core/time/Clock.h"

namespace zorna {

/// What can go wrong with an alliance, by what the player does.
namespace Alliances {

namespace SearchCreate {
enum class ErrorType {
    Unknown,
    ServiceError,
    PlayerInAlliance,
    PlayerAppliedForAlliance,
    AllianceNameAlreadyExists,
    AllianceTagAlreadyExists,
    OnCooldown,
};
}
namespace Rank {
enum class ErrorType {
    Unknown,
    ServiceError,
    PlayerNotInAlliance,
    FounderRankNotDeletable,
    NewcomerRankNotDeletable,
    AllianceTargetPlayerNotInAlliance,
    AllianceTargetInsufficientPermissions,
};
}
namespace Members {
enum class ForbiddenErrorType {
    Unknown,
    ServiceError,
    ServerAccessDenied,
    PlayerBanned,
    GatewayError,
    AlliancePermissionsInsufficient,
};
enum class ErrorType {
    Unknown,
    ServiceError,
    InvalidAPISecurityToken,
    PlayerNotInAlliance,
    AllianceRankOfFounderNotChangeable,
    FounderAllianceRankNotAssignable,
    AllianceFounderNotKickable,
    AllianceSelfKickNotPossible,
};
enum class NotFoundErrorType { Unknown, ServiceError, ResourceNotFound };
}  // namespace Members
namespace Management {
enum class ErrorType {
    Unknown,
    ServiceError,
    AllianceNameAlreadyExists,
    AllianceTagAlreadyExists,
    AllianceNameChangeCooldown,
    AllianceTagChangeCooldown,
};
}
namespace Apply {
enum class ErrorType {
    Unknown,
    ServiceError,
    InvalidAPISecurityToken,
    PlayerInAlliance,
    PlayerAppliedToAlliance,
    AllianceNotOpenForApplications,
    ActiveAllianceCooldown,
};
enum class NotFoundErrorType { Unknown, ServiceError, ResourceNotFound };
}  // namespace Apply
namespace Application {
enum class NotFoundErrorType { Unknown, ServiceError, ResourceNotFound };
}

}  // namespace Alliances

template <>
const EnumTable& TableOf<Alliances::SearchCreate::ErrorType>();
template <>
const EnumTable& TableOf<Alliances::Rank::ErrorType>();
template <>
const EnumTable& TableOf<Alliances::Members::ForbiddenErrorType>();
template <>
const EnumTable& TableOf<Alliances::Members::ErrorType>();
template <>
const EnumTable& TableOf<Alliances::Members::NotFoundErrorType>();
template <>
const EnumTable& TableOf<Alliances::Management::ErrorType>();
template <>
const EnumTable& TableOf<Alliances::Apply::ErrorType>();
template <>
const EnumTable& TableOf<Alliances::Apply::NotFoundErrorType>();
template <>
const EnumTable& TableOf<Alliances::Application::NotFoundErrorType>();

namespace Alliances {

namespace SearchCreate {
/// 409 when an alliance is founded.
struct GamePlayError : EnumError<ErrorType> {};
}  // namespace SearchCreate

namespace Rank {
/// 409 when ranks or broadcasts are refused, or an order to the alliance as a whole.
struct GamePlayError : EnumError<ErrorType> {};
}  // namespace Rank

namespace Members {
/// A right that the player would need.
struct RequiredPermission {
    RankResult::Options Permission{};
    bool operator==(const RequiredPermission&) const = default;
};
struct ForbiddenError : EnumError<ForbiddenErrorType, 403> {
    std::vector<RequiredPermission> RequiredPermissions;
    bool operator==(const ForbiddenError&) const = default;
};
/// 409 of members, applications and classes.
struct GamePlayError : EnumError<ErrorType> {};
struct ResourceNotFoundError : EnumError<NotFoundErrorType, 404> {};
}  // namespace Members

namespace Management {
/// 409 when the alliance is changed.
struct GamePlayError : EnumError<ErrorType> {};
}  // namespace Management

namespace Apply {
/// 409 when the player applies. Of the server's names for errors, the first known one decides.
struct GamePlayError : EnumError<ErrorType> {
    /// Until when the alliance takes no application.
    std::optional<TimePoint> Cooldown;

    /// Names the end of the wait by its time when it is within a day, else by its date.
    Localizable LocalizedError() const;
    bool operator==(const GamePlayError&) const = default;
};
struct ResourceNotFoundError : EnumError<NotFoundErrorType, 404> {};
}  // namespace Apply

namespace Application {
/// There is no such application, or no such alliance.
struct ResourceNotFoundError : EnumError<NotFoundErrorType, 404> {};
}  // namespace Application

}  // namespace Alliances

template <>
const RecordTable& Wire<Alliances::Members::RequiredPermission>();
template <>
const RecordTable& Wire<Alliances::Members::ForbiddenError>();
template <>
const RecordTable& Wire<Alliances::Apply::GamePlayError>();

}  // namespace zorna
