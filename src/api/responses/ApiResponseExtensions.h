#pragma once

#include <initializer_list>
#include <string_view>

#include "api/responses/ApiResponse.h"

namespace zorna {

/// Named tests on an answer: each recognises one situation by its status code and an error name, so that everybody who
/// reacts to it agrees on what it is.
namespace ApiResponseExtensions {

bool Is(const ApiResponse& response, std::int64_t responseCode, std::string_view errorType);
bool Is(
    const ApiResponse& response, std::int64_t responseCode1, std::int64_t responseCode2, std::string_view errorType);
/// Any of the names.
bool Is(const ApiResponse& response, std::int64_t responseCode, std::initializer_list<std::string_view> errorTypes);

/// A failure of the server that says what it is, whatever it is.
bool IsUnknownError(const ApiResponse& response);
bool IsClientConnectionError(const ApiResponse& response);
bool IsZeroError(const ApiResponse& response);
bool IsTooManyMessagesFilter(const ApiResponse& response);

/// A test for one status code, or for either of two, and one error name.
struct NamedTest {
    std::int64_t code;
    std::string_view errorType;
    std::int64_t otherCode = code;
    bool operator()(const ApiResponse& response) const { return Is(response, code, otherCode, errorType); }
};

inline constexpr NamedTest IsInputValidationError{400, "INPUT_VALIDATION_FAILURE"};

inline constexpr NamedTest IsInvalidSession{401, "INVALID_SESSION"};
inline constexpr NamedTest IsInvalidJwt{401, "UNAUTHORIZED"};
inline constexpr NamedTest AreCredentialsInvalid{401, "INVALID_CREDENTIALS"};
inline constexpr NamedTest IsGoogleIDTokenExpired{401, "GOOGLE_ID_TOKEN_EXPIRED"};

inline constexpr NamedTest IsOutDated{403, "INCOMPATIBLE_APP_VERSION"};
inline constexpr NamedTest IsServerMaintenance{403, "SERVER_MAINTENANCE"};
inline constexpr NamedTest IsServerAccessDenied{403, "SERVER_ACCESS_DENIED"};
inline constexpr NamedTest IsUserBanned{403, "USER_BANNED"};
inline constexpr NamedTest IsPlayerInVacationMode{403, "VACATION_MODE"};
inline constexpr NamedTest IsPlayerBanned{403, "PLAYER_BANNED"};
inline constexpr NamedTest IsAccountBanned{403, "ACCOUNT_BANNED"};
inline constexpr NamedTest IsPlayerNotValidated{403, "PLAYER_NOT_VALIDATED"};
inline constexpr NamedTest HasNoRightsToSeeAllianceMembers{403, "ALLIANCE_PERMISSIONS_INSUFFICIENT"};
inline constexpr NamedTest HasNoGameAccount{403, "E_NO_GAMEACCOUNT", 409};
inline constexpr NamedTest IsInvalidSecurityToken{403, "INVALID_API_SECURITY_TOKEN", 409};

inline constexpr NamedTest IsInvalidCoupon{404, "INVALID_COUPON"};
inline constexpr NamedTest IsResourceNotFound{404, "RESOURCE_NOT_FOUND"};

inline constexpr NamedTest IsRateLimited{429, "TOO_MANY_REQUESTS"};
inline constexpr NamedTest HasUserTooManyAccountCreations{429, "USER_TOO_MANY_ACCOUNT_CREATIONS"};

inline constexpr NamedTest IsOtpTokenRequired{409, "OTP_REQUIRED"};
inline constexpr NamedTest IsPasswordRequired{409, "PASSWORD_REQUIRED"};
inline constexpr NamedTest IsPasswordInvalid{409, "PASSWORD_INVALID"};
inline constexpr NamedTest IsUserExists{409, "USER_EXISTS"};
inline constexpr NamedTest IsVacationModeActivationOwnFleets{409, "VACATION_MODE_ACTIVATION_OWN_FLEETS"};
inline constexpr NamedTest IsPlayerNameAlreadyUsed{409, "NAME_ALREADY_USED"};
inline constexpr NamedTest IsPlayerNameChangeCooldown{409, "NAME_CHANGE_COOLDOWN"};
inline constexpr NamedTest IsPlayerIgnored{409, "IGNORED_TARGET_PLAYER"};
inline constexpr NamedTest IsBuddyRequestAlreadySentToTarget{409, "BUDDY_REQUEST_ALREADY_SENT_TO_TARGET"};
inline constexpr NamedTest IsMessageNotTrashable{409, "MESSAGE_CAN_NOT_BE_TRASHED"};
inline constexpr NamedTest IsQueueFull{409, "QUEUE_FULL"};
inline constexpr NamedTest IsTechnologyBuildListActionInProgress{409, "TECHNOLOGY_BUILD_LIST_ACTION_IN_PROGRESS"};
inline constexpr NamedTest IsTechnologyBuildLimit{409, "TECHNOLOGY_BUILD_LIMIT"};
inline constexpr NamedTest IsActionInProgress{409, "ACTION_IN_PROGRESS"};
inline constexpr NamedTest IsConstructionInProgress{409, "CONSTRUCTION_IN_PROGRESS"};
inline constexpr NamedTest IsNotDemolishableLowestLevelReached{409, "NOT_DEMOLISHABLE_LOWEST_LEVEL_REACHED"};
inline constexpr NamedTest IsNotDemolishableMissileSiloOccupied{409, "NOT_DEMOLISHABLE_MISSILE_SILO_OCCUPIED"};
inline constexpr NamedTest IsBuildingBusy{409, "BUILDING_IS_BUSY"};
inline constexpr NamedTest IsMissileCapacityReached{409, "MISSILE_CAPACITY"};
inline constexpr NamedTest HasNotEnoughFields{409, "NOT_ENOUGH_FIELDS"};
inline constexpr NamedTest HasNotEnoughStorage{409, "NOT_ENOUGH_STORAGE"};
inline constexpr NamedTest IsResourceMissing{409, "MISSING_RESOURCES"};
inline constexpr NamedTest ArePrerequisitesMissing{409, "MISSING_PREREQUISITES"};
inline constexpr NamedTest HasNotEnoughDarkMatter{409, "E_NOT_ENOUGH_DM"};
inline constexpr NamedTest HasPriceChanged{409, "PRICE_CHANGED"};
inline constexpr NamedTest IsNotBuyableEnoughResources{409, "NOT_BUYABLE_ENOUGH_RESOURCES"};
inline constexpr NamedTest IsGameEnvironmentPaymentTypeNotAllowed{409, "GAME_ENVIRONMENT_PAYMENT_TYPE_NOT_ALLOWED"};
inline constexpr NamedTest IsResourcePackageInvalidDisplayCosts{409, "RESOURCE_PACKAGE_INVALID_DISPLAY_COSTS"};
inline constexpr NamedTest HasItemActivationNoBuildListEntry{409, "ITEM_ACTIVATION_NO_BUILD_LIST_ENTRY"};
inline constexpr NamedTest IsItemNotActivatable{409, "ITEM_NOT_ACTIVATABLE"};
inline constexpr NamedTest IsItemActivationLowerGrade{409, "ITEM_ACTIVATION_LOWER_GRADE"};
inline constexpr NamedTest NotEnoughTechnologiesToScrap{409, "NOT_ENOUGH_TECHNOLOGIES_TO_SCRAP"};
inline constexpr NamedTest IsBirthdayPlanetEventNotRunning{409, "BIRTHDAY_PLANET_EVENT_NOT_RUNNING"};
inline constexpr NamedTest IsTargetInVacationMode{409, "TARGET_PLAYER_VACATION_MODE"};
inline constexpr NamedTest IsTargetCoordinatesSameAsSource{409, "TARGET_COORDINATES_SAME_AS_SOURCE"};
inline constexpr NamedTest IsShipTypeRequired{409, "SHIP_TYPES_REQUIRED"};
inline constexpr NamedTest IsOwnSpaceObjectMissionNotAllowed{409, "OWN_SPACE_OBJECT_MISSION_NOT_ALLOWED"};
inline constexpr NamedTest IsPlanetMoveAlreadyReserved{409, "PLANET_MOVE_ALREADY_RESERVED"};
inline constexpr NamedTest IsPositionReserved{409, "POSITION_RESERVED"};
inline constexpr NamedTest IsLastPlanet{409, "LAST_PLANET"};
inline constexpr NamedTest IsMannedShipTypeRequired{409, "MANNED_SHIP_REQUIRED"};
inline constexpr NamedTest IsTargetOutOfMissileRange{409, "MISSILE_OUT_OF_RANGE"};
inline constexpr NamedTest IsPhalanxGalaxyBoosterNotActive{409, "PHALANX_GALAXY_BOOSTER_NOT_ACTIVE"};
inline constexpr NamedTest IsPhalanxOutOfRange{409, "PHALANX_OUT_OF_RANGE"};
inline constexpr NamedTest IsPhalanxSelfScan{409, "PHALANX_SELF_NOT_POSSIBLE"};
inline constexpr NamedTest IsPhalanxGalaxyNotSame{409, "PHALANX_GALAXY_NOT_SAME"};
inline constexpr NamedTest InsufficientAstrophysics{409, "COLONIZE_EXTREME_POSITION_INSUFFICIENT_ASTROPHYSICS"};
inline constexpr NamedTest IsInsufficientAstrophysics{409, "EXPEDITION_INSUFFICIENT_ASTROPHYSICS"};
inline constexpr NamedTest IsActiveFleet{409, "ACTIVE_FLEET"};
inline constexpr NamedTest IsFleetOccupied{409, "FLEET_OCCUPIED"};
inline constexpr NamedTest IsMultiAlert{409, "MULTI_ALERT"};
inline constexpr NamedTest IsExpeditionLimitReached{409, "EXPEDITION_LIMIT"};
inline constexpr NamedTest HasInsufficientFuel{409, "INSUFFICIENT_FUEL"};
inline constexpr NamedTest HasInsufficientFuelCapacity{409, "INSUFFICIENT_FUEL_CAPACITY"};
inline constexpr NamedTest HasInsufficientCargoCapacity{409, "INSUFFICIENT_CARGO_CAPACITY"};
inline constexpr NamedTest IsCommanderRequired{409, "COMMANDER_REQUIRED"};
inline constexpr NamedTest HasNoSpySystemBonus{409, "NO_SPY_SYSTEM_BONUS"};
inline constexpr NamedTest HasNotEnoughShips{409, "NOT_ENOUGH_SHIPS"};
inline constexpr NamedTest IsMissionDiscoveryNotUnlocked{409, "MISSION_DISCOVERY_NOT_UNLOCKED"};
inline constexpr NamedTest IsDiscoverMissionAlreadyUnderway{409, "MISSION_DISCOVER_ALREADY_UNDERWAY"};
inline constexpr NamedTest IsFleetNotRecallable{409, "FLEET_NOT_RECALLABLE"};
inline constexpr NamedTest IsAttackBanActive{409, "ATTACK_BAN"};
inline constexpr NamedTest IsBashingLimitReached{409, "BASHING_LIMIT_REACHED"};
inline constexpr NamedTest IsNoobProtected{409, "TARGET_PLAYER_NOOB_PROTECTED"};
inline constexpr NamedTest IsSourceAndTargetSame{409, "SAME_SOURCE_AND_TARGET"};
inline constexpr NamedTest MaxNumerOfPlayerFleets{409, "FLEET_LIMIT"};
inline constexpr NamedTest IsLifeformDeactivationDebuff{409, "LIFEFORM_DEACTIVATION_DEBUFF"};
inline constexpr NamedTest IsLifeformNotDiscovered{409, "LIFEFORM_NOT_DISCOVERED"};
inline constexpr NamedTest IsLifeformNotExistingOnSpaceObjectType{409, "LIFEFORMS_DO_NOT_EXIST_ON_SPACE_OBJECT_TYPE"};
inline constexpr NamedTest IsLifeformTechtreeLocked{409, "LIFEFORM_TECHNOLOGY_TREE_LOCKED"};
inline constexpr NamedTest IsLifeformTechtreeSlotAlreadySelected{409, "LIFEFORM_RESEARCH_SLOT_ALREADY_SELECTED"};
inline constexpr NamedTest IsFounderAllianceRankNotAssignable{409, "FOUNDER_ALLIANCE_RANK_NOT_ASSIGNABLE"};
inline constexpr NamedTest IsAllianceRankOnlyMember{409, "ALLIANCE_RANK_ONLY_MEMBER"};
inline constexpr NamedTest IsActiveAllianceCooldown{409, "ACTIVE_ALLIANCE_COOLDOWN"};
inline constexpr NamedTest IsAllianceNameChangeCooldown{409, "ALLIANCE_NAME_CHANGE_COOLDOWN"};
inline constexpr NamedTest IsAllianceTagChangeCooldown{409, "ALLIANCE_TAG_CHANGE_COOLDOWN"};
inline constexpr NamedTest IsAllianceNameExisting{409, "ALLIANCE_WITH_NAME_EXISTS"};
inline constexpr NamedTest IsAllianceTagExisting{409, "ALLIANCE_WITH_TAG_EXISTS"};
inline constexpr NamedTest HasPlayerAppliedToAlliance{409, "PLAYER_APPLIED_TO_ALLIANCE"};

}  // namespace ApiResponseExtensions
}  // namespace zorna
