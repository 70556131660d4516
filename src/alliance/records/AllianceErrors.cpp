#include "alliance/records/AllianceErrors.h"

#include "api/responses/CommonErrors.h"
#include "core/formatting/Dates.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"
#include "core/time/ServerDateTime.h"

namespace zorna {

using namespace std::chrono_literals;

namespace {

constexpr EnumAttributes kIgnoredToken{
    .wire = "INVALID_API_SECURITY_TOKEN", .locaKey = "LOCA_INVALID_API_SECURITY_TOKEN", .ignore = true};
constexpr EnumAttributes kShownToken{
    .wire = "INVALID_API_SECURITY_TOKEN", .locaKey = "LOCA_INVALID_API_SECURITY_TOKEN"};

}  // namespace

template <>
const EnumTable& TableOf<Alliances::SearchCreate::ErrorType>() {
    using enum Alliances::SearchCreate::ErrorType;
    static const EnumTable table(Unknown, kOwnKeys,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {PlayerInAlliance, "PlayerInAlliance", {.locaKey = "LOCA_NETWORK_ALLY_ERROR_ALREADY_MEMBER"}},
            {PlayerAppliedForAlliance, "PlayerAppliedForAlliance",
                {.wire = "PLAYER_APPLIED_TO_ALLIANCE", .locaKey = "Alliance.Error.AlreadyAppliedForAlliance"}},
            {AllianceNameAlreadyExists, "AllianceNameAlreadyExists",
                {.wire = "ALLIANCE_WITH_NAME_EXISTS", .locaKey = "LOCA_ALLY_ERROR_INVALID_TAG_OR_NAME"}},
            {AllianceTagAlreadyExists, "AllianceTagAlreadyExists",
                {.wire = "ALLIANCE_WITH_TAG_EXISTS", .locaKey = "LOCA_ALLY_ERROR_INVALID_TAG_OR_NAME"}},
            {OnCooldown, "OnCooldown",
                {.wire = "ACTIVE_ALLIANCE_COOLDOWN", .locaKey = "Alliance.Error.AllianceOnCooldown"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Alliances::Rank::ErrorType>() {
    using enum Alliances::Rank::ErrorType;
    static const EnumTable table(Unknown, "Error.Alliance.Rank.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {PlayerNotInAlliance, "PlayerNotInAlliance"},
            {FounderRankNotDeletable, "FounderRankNotDeletable"},
            {NewcomerRankNotDeletable, "NewcomerRankNotDeletable"},
            {AllianceTargetPlayerNotInAlliance, "AllianceTargetPlayerNotInAlliance"},
            {AllianceTargetInsufficientPermissions, "AllianceTargetInsufficientPermissions"},
        });
    return table;
}

template <>
const EnumTable& TableOf<Alliances::Members::ForbiddenErrorType>() {
    using enum Alliances::Members::ForbiddenErrorType;
    static const EnumTable table(Unknown, "ForbiddenError.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {ServerAccessDenied, "ServerAccessDenied", kServerAccessDenied},
            {PlayerBanned, "PlayerBanned", kPlayerBanned},
            {GatewayError, "GatewayError", kGatewayError},
            {AlliancePermissionsInsufficient, "AlliancePermissionsInsufficient"},
        });
    return table;
}

template <>
const EnumTable& TableOf<Alliances::Members::ErrorType>() {
    using enum Alliances::Members::ErrorType;
    static const EnumTable table(Unknown, "Error.Alliance.Member.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidAPISecurityToken, "InvalidAPISecurityToken", kIgnoredToken},
            {PlayerNotInAlliance, "PlayerNotInAlliance", {.locaKey = "Error.Alliance.Rank.PlayerNotInAlliance"}},
            {AllianceRankOfFounderNotChangeable, "AllianceRankOfFounderNotChangeable",
                {.locaKey = "LOCA_ALLY_ERROR_ASSIGN_RANK_TO_FOUNDER"}},
            {FounderAllianceRankNotAssignable, "FounderAllianceRankNotAssignable",
                {.locaKey = "Error.Alliance.Rank.FounderAllianceRankNotAssignable"}},
            {AllianceFounderNotKickable, "AllianceFounderNotKickable"},
            {AllianceSelfKickNotPossible, "AllianceSelfKickNotPossible", {.wire = "SELF_KICK_NOT_POSSIBLE"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Alliances::Members::NotFoundErrorType>() {
    static const auto table =
        NotFoundTable<Alliances::Members::NotFoundErrorType>("Error.Members.AllianceRankNotFound");
    return table;
}

template <>
const EnumTable& TableOf<Alliances::Management::ErrorType>() {
    using enum Alliances::Management::ErrorType;
    static const EnumTable table(Unknown, kOwnKeys,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {AllianceNameAlreadyExists, "AllianceNameAlreadyExists",
                {.wire = "ALLIANCE_WITH_NAME_EXISTS", .locaKey = "LOCA_ALLY_ERROR_INVALID_TAG_OR_NAME"}},
            {AllianceTagAlreadyExists, "AllianceTagAlreadyExists",
                {.wire = "ALLIANCE_WITH_TAG_EXISTS", .locaKey = "LOCA_ALLY_ERROR_INVALID_TAG_OR_NAME"}},
            {AllianceNameChangeCooldown, "AllianceNameChangeCooldown",
                {.locaKey = "Alliance.Error.AllianceNameTagChangeOnCooldown"}},
            {AllianceTagChangeCooldown, "AllianceTagChangeCooldown",
                {.locaKey = "Alliance.Error.AllianceNameTagChangeOnCooldown"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Alliances::Apply::ErrorType>() {
    using enum Alliances::Apply::ErrorType;
    static const EnumTable table(Unknown, "Alliance.Application.Apply.",
        {
            {Unknown, "Unknown", {.wire = "Unknown", .locaKey = "LOCA_UNKNOWN_ERROR"}},
            {ServiceError, "ServiceError", kShownServiceError},
            {InvalidAPISecurityToken, "InvalidAPISecurityToken", kShownToken},
            {PlayerInAlliance, "PlayerInAlliance"},
            {PlayerAppliedToAlliance, "PlayerAppliedToAlliance"},
            {AllianceNotOpenForApplications, "AllianceNotOpenForApplications"},
            {ActiveAllianceCooldown, "ActiveAllianceCooldown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<Alliances::Apply::NotFoundErrorType>() {
    static const auto table =
        NotFoundTable<Alliances::Apply::NotFoundErrorType>("Alliance.Application.Apply.ResourceNotFound");
    return table;
}

template <>
const EnumTable& TableOf<Alliances::Application::NotFoundErrorType>() {
    static const auto table = NotFoundTable<Alliances::Application::NotFoundErrorType>(
        "Alliance.Application.CancelApplication.ResourceNotFound");
    return table;
}

template <>
const RecordTable& Wire<Alliances::Members::RequiredPermission>() {
    using T = Alliances::Members::RequiredPermission;
    static const RecordTable table = TableFor<T>({{"permission", &T::Permission, RankOptionsForm()}});
    return table;
}

template <>
const RecordTable& Wire<Alliances::Members::ForbiddenError>() {
    using T = Alliances::Members::ForbiddenError;
    static const RecordTable table = TableFor<T, ErrorBody>({{"requiredPermissions", &T::RequiredPermissions}});
    return table;
}

template <>
const RecordTable& Wire<Alliances::Apply::GamePlayError>() {
    using T = Alliances::Apply::GamePlayError;
    static const RecordTable table = TableFor<T, ErrorBody>({{"cooldown", &T::Cooldown, UnixTime()}});
    return table;
}

Localizable Alliances::Apply::GamePlayError::LocalizedError() const {
    Localizable text = EnumError::LocalizedError();
    if (Error() == ErrorType::ActiveAllianceCooldown) {
        if (!Cooldown) {
            return {"Alliance.Error.AllianceOnCooldown"};
        }
        const bool isNear = *Cooldown - ServerDateTime::UtcNow() < 24h;
        text.Parameters = {isNear ? ToShortTimeStringWithCulture(*Cooldown) : ToShortDateStringWithCulture(*Cooldown)};
    }
    return text;
}

}  // namespace zorna
