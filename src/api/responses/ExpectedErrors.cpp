/*
 * Decides whether an error answer is a normal outcome. IsExpectedError compares the status and the
 * error names with a fixed table, and some rows add a condition on the request or the body. These
 * conditions look at the address, the method, a request header or the resources that the answer
 * names. A new expected error needs a row, and a condition too if it is normal only in some
 * places.
 */
#include "api/responses/ExpectedErrors.h"

#include <algorithm>
#include <array>
#include <regex>

#include "api/responses/ApiResponse.h"
#include "core/enums/EnumTable.h"
#include "core/enums/ResourceKinds.h"
#include "core/json/Json.h"
#include "core/json/Record.h"

namespace zorna {
namespace {

struct MissingResource {
    std::string Name;
};

// The optional tells a body without the list from one with an empty list: the first fails the
// check in AreMissingResourcesKnown, the second passes it.
struct MissingResources {
    std::optional<std::vector<MissingResource>> Resources;
};

}  // namespace

template <>
const RecordTable& Wire<MissingResource>() {
    static const RecordTable table = TableFor<MissingResource>({{"name", &MissingResource::Name}});
    return table;
}

template <>
const RecordTable& Wire<MissingResources>() {
    static const RecordTable table = TableFor<MissingResources>({{"missingResources", &MissingResources::Resources}});
    return table;
}

namespace {

using Condition = bool (*)(const ApiResponse& response);

// A row matches when the status and the name both agree and the condition, if there is one, holds.
// A null condition accepts the answer from any address.
struct ExpectedError {
    std::int64_t code;
    std::string_view errorType;
    Condition condition = nullptr;
};

/// The address from its first "/" on, so that a pattern can ask for a whole segment.
std::string Address(const ApiResponse& response) { return "/" + response.Url(); }

// An INVALID_SESSION is expected only if the request carried this header. Without it, or without a
// request at all, the row does not match.
bool HasGameSession(const ApiResponse& response) {
    return response.Request() && response.Request()->Headers.Find("wm-game-session") != nullptr;
}

// The search finds the path anywhere in the address, so
// "galaxy/1/system/20/position/3/spaceObject/planet/checkTarget" matches with or without text
// around it. The pattern is static because compiling a regex is costly.
bool IsTargetCheck(const ApiResponse& response) {
    static const std::regex pattern(R"(galaxy/\d+/system/\d+/position/\d+/spaceObject/\w+/checkTarget)");
    return std::regex_search(response.Url(), pattern);
}

// Adds addresses such as "user/abc/password/1234" to the target checks. Both are lookups in which
// finding nothing is an ordinary result.
bool IsTargetOrResetCodeCheck(const ApiResponse& response) {
    static const std::regex resetCode(R"(user/.*/password/\d+)");
    return IsTargetCheck(response) || std::regex_search(response.Url(), resetCode);
}

// The slash that Address puts in front lets "alliances?search=abc" match at the very start, while
// "myalliances?search=abc" does not.
bool IsAllianceSearch(const ApiResponse& response) {
    return Address(response).find("/alliances?search=") != std::string::npos;
}

/// The client knows every resource that the answer names. One that it does not know is worth a report.
bool AreMissingResourcesKnown(const ApiResponse& response) {
    // A name has to pass two steps: it must belong to a ResourceType, whatever its case, and that
    // type must occur in ResourceKinds::kAll. A type that only the enum has counts as unknown.
    const auto isKnown = [](const MissingResource& missing) {
        const EnumMember* type = TableOf<ResourceType>().FindWireTextIgnoringCase(missing.Name);
        return type != nullptr && std::ranges::any_of(ResourceKinds::kAll, [type](const ResourceKinds::Kind& kind) {
            return type->value == static_cast<std::int64_t>(kind.Type);
        });
    };
    // A body that cannot be read and a single unknown name both give false, which leaves the error
    // unexpected.
    const auto body = FromJson<MissingResources>(response.Payload());
    return body && body->Resources && std::ranges::all_of(*body->Resources, isKnown);
}

// A POST to "galaxy/1/system/20" or "officer/2/buy/7" is accepted by its address alone, whatever
// resources are missing. For other requests the names in the body decide, and the body is read
// only then.
bool IsMissingResourceExpected(const ApiResponse& response) {
    static const std::regex paidView(R"(galaxy/\d+/system/\d+|officer/\d+/buy/\d+)");
    return (response.Method() == "POST" && std::regex_search(response.Url(), paidView)) ||
           AreMissingResourcesKnown(response);
}

// Status and name count as a pair: INVALID_API_SECURITY_TOKEN is listed for 403 and for 409,
// whereas PLAYER_BANNED is expected with 403 only. The order of the rows does not affect the
// result, and the size of the array follows from the list.
constexpr auto kExpectedErrors = std::to_array<ExpectedError>({
    {400, "INPUT_VALIDATION_FAILURE", IsAllianceSearch},
    {401, "GOOGLE_ID_TOKEN_EXPIRED"},
    {401, "GOOGLE_ID_TOKEN_UNKNOWN_KID"},
    {401, "INVALID_CREDENTIALS"},
    {401, "INVALID_SESSION", HasGameSession},
    {401, "UNAUTHORIZED"},
    {403, "ACCOUNT_BANNED"},
    {403, "ALLIANCE_PERMISSIONS_INSUFFICIENT"},
    {403, "INCOMPATIBLE_APP_VERSION"},
    {403, "INVALID_API_SECURITY_TOKEN"},
    {403, "PLAYER_BANNED"},
    {403, "PLAYER_NOT_VALIDATED"},
    {403, "SERVER_ACCESS_DENIED"},
    {403, "SERVER_MAINTENANCE"},
    {403, "USER_BANNED"},
    {403, "VACATION_MODE"},
    {404, "INVALID_COUPON"},
    {404, "RESOURCE_NOT_FOUND", IsTargetOrResetCodeCheck},
    {409, "ACTION_DONE"},
    {409, "ACTION_IN_PROGRESS"},
    {409, "ACTIVE_ALLIANCE_COOLDOWN"},
    {409, "ACTIVE_FLEET"},
    {409, "ALLIANCE_NAME_CHANGE_COOLDOWN"},
    {409, "ALLIANCE_RANK_ONLY_MEMBER"},
    {409, "ALLIANCE_TAG_CHANGE_COOLDOWN"},
    {409, "ALLIANCE_WITH_NAME_EXISTS"},
    {409, "ALLIANCE_WITH_TAG_EXISTS"},
    {409, "ATTACK_BAN"},
    {409, "BASHING_LIMIT_REACHED"},
    {409, "BIRTHDAY_PLANET_EVENT_NOT_RUNNING"},
    {409, "BUDDY_REQUEST_ALREADY_INCOMING_FROM_TARGET"},
    {409, "BUDDY_REQUEST_ALREADY_SENT_TO_TARGET"},
    {409, "BUILDING_IS_BUSY"},
    {409, "COLONIZE_EXTREME_POSITION_INSUFFICIENT_ASTROPHYSICS"},
    {409, "COMMANDER_REQUIRED"},
    {409, "CONSTRUCTION_IN_PROGRESS"},
    {409, "EMAIL_ALREADY_USED"},
    {409, "EXPEDITION_INSUFFICIENT_ASTROPHYSICS"},
    {409, "EXPEDITION_LIMIT"},
    {409, "E_NOT_ENOUGH_DM"},
    {409, "FLEET_LIMIT"},
    {409, "FLEET_NOT_RECALLABLE"},
    {409, "FLEET_OCCUPIED"},
    {409, "FOUNDER_ALLIANCE_RANK_NOT_ASSIGNABLE"},
    {409, "GAME_ENVIRONMENT_PAYMENT_TYPE_NOT_ALLOWED"},
    {409, "IGNORED_TARGET_PLAYER"},
    {409, "INSUFFICIENT_CARGO_CAPACITY"},
    {409, "INSUFFICIENT_FUEL"},
    {409, "INSUFFICIENT_FUEL_CAPACITY"},
    {409, "INVALID_API_SECURITY_TOKEN"},
    {409, "ITEM_ACTIVATION_LOWER_GRADE"},
    {409, "ITEM_ACTIVATION_NO_BUILD_LIST_ENTRY"},
    {409, "ITEM_NOT_ACTIVATABLE"},
    {409, "LAST_PLANET"},
    {409, "LIFEFORMS_DO_NOT_EXIST_ON_SPACE_OBJECT_TYPE"},
    {409, "LIFEFORM_DEACTIVATION_DEBUFF"},
    {409, "LIFEFORM_NOT_DISCOVERED"},
    {409, "LIFEFORM_RESEARCH_SLOT_ALREADY_SELECTED"},
    {409, "LIFEFORM_TECHNOLOGY_TREE_LOCKED"},
    {409, "MANNED_SHIP_REQUIRED"},
    {409, "MESSAGE_CAN_NOT_BE_TRASHED"},
    {409, "MISSILE_CAPACITY"},
    {409, "MISSILE_OUT_OF_RANGE"},
    {409, "MISSING_PREREQUISITES"},
    {409, "MISSING_RESOURCES", IsMissingResourceExpected},
    {409, "MISSION_DISCOVERY_NOT_UNLOCKED"},
    {409, "MISSION_DISCOVER_ALREADY_UNDERWAY"},
    {409, "MULTI_ALERT"},
    {409, "NAME_ALREADY_USED"},
    {409, "NAME_CHANGE_COOLDOWN"},
    {409, "NOT_BUYABLE_ENOUGH_RESOURCES"},
    {409, "NOT_DEMOLISHABLE_LOWEST_LEVEL_REACHED"},
    {409, "NOT_DEMOLISHABLE_MISSILE_SILO_OCCUPIED"},
    {409, "NOT_ENOUGH_FIELDS"},
    {409, "NOT_ENOUGH_SHIPS"},
    {409, "NOT_ENOUGH_STORAGE"},
    {409, "NOT_ENOUGH_TECHNOLOGIES_TO_SCRAP"},
    {409, "NO_RESOURCES_SET"},
    {409, "NO_SPY_SYSTEM_BONUS"},
    {409, "OTP_REQUIRED"},
    {409, "OWN_SPACE_OBJECT_MISSION_NOT_ALLOWED"},
    {409, "PASSWORD_INVALID"},
    {409, "PASSWORD_REQUIRED"},
    {409, "PHALANX_GALAXY_BOOSTER_NOT_ACTIVE"},
    {409, "PHALANX_GALAXY_NOT_SAME"},
    {409, "PHALANX_OUT_OF_RANGE"},
    {409, "PHALANX_SELF_NOT_POSSIBLE"},
    {409, "PLANET_MOVE_ALREADY_RESERVED"},
    {409, "PLAYER_APPLIED_TO_ALLIANCE"},
    {409, "PLAYER_NOT_IN_ALLIANCE"},
    {409, "POSITION_INHABITED"},
    {409, "POSITION_RESERVED"},
    {409, "PRICE_CHANGED"},
    {409, "QUEUE_FULL"},
    {409, "RESOURCE_PACKAGE_INVALID_DISPLAY_COSTS"},
    {409, "RESOURCE_PACKAGE_NOT_BUYABLE"},
    {409, "SAME_SOURCE_AND_TARGET"},
    {409, "SHIP_TYPES_REQUIRED"},
    {409, "TARGET_ALREADY_BUDDY"},
    {409, "TARGET_COORDINATES_SAME_AS_SOURCE", IsTargetCheck},
    {409, "TARGET_PLAYER_NOOB_PROTECTED"},
    {409, "TARGET_PLAYER_VACATION_MODE"},
    {409, "TECHNOLOGY_BUILD_LIMIT"},
    {409, "TECHNOLOGY_BUILD_LIST_ACTION_IN_PROGRESS"},
    {409, "USER_EXISTS"},
    {409, "VACATION_MODE_ACTIVATION_OWN_FLEETS"},
    {429, "SAME_MESSAGE_TO_DIFFERENT_RECIPIENTS_IN_5MIN"},
    {429, "TOO_MANY_MESSAGES"},
    {429, "TOO_MANY_MESSAGES_IN_24H"},
    {429, "TOO_MANY_MESSAGES_IN_5MIN"},
    {429, "TOO_MANY_MESSAGES_TO_DIFFERENT_RECIPIENTS_IN_5MIN"},
    {429, "TOO_MANY_REQUESTS"},
    {429, "USER_TOO_MANY_ACCOUNT_CREATIONS"},
});

}  // namespace

// One matching name is enough, even if the answer lists others that no row knows. An answer
// without an error body is unexpected whatever its status.
bool IsExpectedError(const ApiResponse& response) {
    const auto& error = response.GetApiError();
    return error && std::ranges::any_of(kExpectedErrors, [&](const ExpectedError& expected) {
        // The condition comes last, so that the regex searches and the second reading of the body
        // happen only for a row whose status and name already match.
        return expected.code == response.Code() && error->Has(expected.errorType) &&
               (expected.condition == nullptr || expected.condition(response));
    });
}

}  // namespace zorna
