/*
 * Declares three separate enums of refusal reasons, each followed by the declaration of its table.
 * The members have no explicit values and count up from 0, so a member put in the middle shifts
 * all those after it. The declarations of TableOf must be seen before the first use, or the
 * compiler would take the general template.
 */
#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

/// Why an item cannot be bought or used, or a technology not built.
enum class NotBuyableItemReason {
    ItemNotPurchasable,
    MissingResources,
    VacationMode,
    ItemActivationMissingAllianceRights,
    ItemActivationNotAllianceMember,
    ItemAlreadyInUse,
    ItemActiveOrOnCooldown,
    ItemActivationLowerGrade,
    ItemActivationNotAllowed,
    ItemActivationResourceGainZero,
    ItemActivationAdminNotAllowed,
    MoonExists,
    ItemNotActivatableDuringExodus,
    FeatureDisabled,
    ItemOnCooldown,
    ItemNotActivatableDuringRelocation,
    ItemNotActivatableOnSpaceObjectType,
    ResourceNotFound,
    ItemActivationNoBuildListEntry,
    // Unknown is 19 and stands in the middle, so real reasons lie on both sides of it, up to 36.
    Unknown,
    WrongCharacterClass,
    NotBuildableOnLocation,
    QueueFull,
    MissingPrerequisites,
    NotEnoughFields,
    CapacityFull,
    MaxLevelReached,
    TechnologyNotDemolishable,
    NotDemolishableMissileSiloOccupied,
    MinLevelReached,
    FleetOccupied,
    LifeformTechnologyTreeLocked,
    LifeformTechnologyNotSelected,
    TechnologyUnderConstruction,
    TechnologyBusy,
    TechnologyUnderDemolition,
    TechnologyBuildListActionInProgress,
};
template <>
const EnumTable& TableOf<NotBuyableItemReason>();

/// Why an action on a technology, a class or an offer is not possible.
enum class NotPossibleReason : std::uint8_t {
    // The value 0 is a real reason, so a value-initialised NotPossibleReason reads as vacation
    // mode and not as Unknown, which is 26.
    VacationModeActive,
    WrongCharacterClass,
    NotBuildableOnLocation,
    QueueFull,
    MissingPrerequisites,
    NotEnoughFields,
    CapacityFull,
    MaxLevelReached,
    TechnologyNotDemolishable,
    NotDemolishableMissileSiloOccupied,
    MinLevelReached,
    MissingResources,
    TechnologyUnderConstruction,
    TechnologyBusy,
    TechnologyUnderDemolition,
    FleetOccupied,
    PreviousSlotNotSelected,
    PreviousTierNotFullySelected,
    NoRestoreAvailable,
    // Separate from ClassActivationCooldown, which has its own wire text and a text key.
    Cooldown,
    NoSlotSelected,
    LifeformTechnologyNotSelected,
    NotEnoughArtifacts,
    ClassActivationCooldown,
    NotEnoughResources,
    NoBargainLeft,
    Unknown,
};
template <>
const EnumTable& TableOf<NotPossibleReason>();

/// Why a build order is refused.
enum class ReasonType {
    VACATION_MODE,
    WRONG_CHARACTER_CLASS,
    WRONG_SPACE_OBJECT_TYPE,
    MISSING_PREREQUISITES,
    NOT_ENOUGH_FIELDS,
    MISSILE_CAPACITY,
    NOT_DEMOLISHABLE_MISSILE_SILO_OCCUPIED,
    NOT_DEMOLISHABLE_LOWEST_LEVEL_REACHED,
    QUEUE_FULL,
    MISSING_RESOURCES,
    CONSTRUCTION_IN_PROGRESS,
    TECHNOLOGY_BUILD_LIMIT,
    TECHNOLOGY_NOT_DEMOLISHABLE,
    BUILDING_IS_BUSY,
    // The last member, 14. A value-initialised ReasonType is VACATION_MODE, so a missing reason
    // has to be set to Unknown explicitly.
    Unknown,
};
template <>
const EnumTable& TableOf<ReasonType>();

}  // namespace zorna
