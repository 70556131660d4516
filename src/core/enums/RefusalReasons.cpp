/*
 * Builds the tables of three enums that say why something was refused: a purchase or use of an
 * item, an action on a technology, class or offer, and a build order. Each row ties a member to
 * its name and, for some, to a text key or wire text. The enums overlap in meaning but not in
 * numbers, names or keys, so a reason must be looked up in the table of its own enum. Each table
 * is built on the first call of its TableOf and shared from then on.
 */
#include "core/enums/RefusalReasons.h"

#include "core/enums/EnumTable.h"

namespace zorna {

// The header declares this specialisation, so that files which include it call this definition
// instead of instantiating the general template. The using enum stays inside the function, because
// the three enums share names such as Unknown and QueueFull, which would clash in a wider scope.
template <>
const EnumTable& TableOf<NotBuyableItemReason>() {
    using enum NotBuyableItemReason;
    // No row here sets a wire text. Text keys are not unique: ItemActiveOrOnCooldown and
    // ItemOnCooldown both have LANG_PREMIUM_ERROR_HAS_COOLDOWN, so a key cannot be turned back
    // into a reason. ItemNotActivatableOnSpaceObjectType, ResourceNotFound and
    // ItemActivationNoBuildListEntry have no key, so code that shows a reason has to allow for
    // that. Unknown does have one, LOCA_UNKNOWN_ERROR.
    static const EnumTable table(Unknown,
        {
            {ItemNotPurchasable, "ItemNotPurchasable", {.locaKey = "LANG_PREMIUM_ERROR_ITEM_NOT_BUYABLE"}},
            {MissingResources, "MissingResources", {.locaKey = "LOCA_BUILDLIST_MSG_LIST_RESOURCES"}},
            {VacationMode, "VacationMode", {.locaKey = "LANG_PREMIUM_ERROR_VACATION_MODE"}},
            {ItemActivationMissingAllianceRights, "ItemActivationMissingAllianceRights",
                {.locaKey = "LOCA_NETWORK_ERROR_NO_RIGHTS"}},
            {ItemActivationNotAllianceMember, "ItemActivationNotAllianceMember",
                {.locaKey = "LOCA_ALLY_ERROR_NO_MEMBER_ME"}},
            {ItemAlreadyInUse, "ItemAlreadyInUse", {.locaKey = "LOCA_ITEM_ALREADY_IN_USE"}},
            {ItemActiveOrOnCooldown, "ItemActiveOrOnCooldown", {.locaKey = "LANG_PREMIUM_ERROR_HAS_COOLDOWN"}},
            {ItemActivationLowerGrade, "ItemActivationLowerGrade", {.locaKey = "LANG_PREMIUM_ERROR_LOWER_GRADE"}},
            {ItemActivationNotAllowed, "ItemActivationNotAllowed", {.locaKey = "LOCA_ITEM_ACTIVATION_NOT_ALLOWED"}},
            {ItemActivationResourceGainZero, "ItemActivationResourceGainZero",
                {.locaKey = "LANG_PREMIUM_ITEM_RESOURCE_WARN_STORAGE_FULL"}},
            {ItemActivationAdminNotAllowed, "ItemActivationAdminNotAllowed",
                {.locaKey = "LOCA_ERROR_NOT_ALLOWED_FOR_ADMINS"}},
            {MoonExists, "MoonExists", {.locaKey = "LOCA_ERROR_MOON_ALREADY_THERE"}},
            {ItemNotActivatableDuringExodus, "ItemNotActivatableDuringExodus",
                {.locaKey = "LOCA_ITEM_ACTIVATION_DURING_EXODUS"}},
            {FeatureDisabled, "FeatureDisabled", {.locaKey = "LOCA_FEATURE_DISABLED"}},
            {ItemOnCooldown, "ItemOnCooldown", {.locaKey = "LANG_PREMIUM_ERROR_HAS_COOLDOWN"}},
            {ItemNotActivatableDuringRelocation, "ItemNotActivatableDuringRelocation",
                {.locaKey = "NotBuyableItemReason.Error.ItemNotActivatableDuringRelocation"}},
            {ItemNotActivatableOnSpaceObjectType, "ItemNotActivatableOnSpaceObjectType"},
            {ResourceNotFound, "ResourceNotFound"},
            {ItemActivationNoBuildListEntry, "ItemActivationNoBuildListEntry"},
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR"}},
            {WrongCharacterClass, "WrongCharacterClass", {.locaKey = "LOCA_REQUIRED_CORRECT_CLASS"}},
            {NotBuildableOnLocation, "NotBuildableOnLocation", {.locaKey = "LOCA_BUILDLIST_MSG_LIST_PLANET"}},
            {QueueFull, "QueueFull", {.locaKey = "LOCA_ALL_BUILDLIST_FULL"}},
            {MissingPrerequisites, "MissingPrerequisites", {.locaKey = "LOCA_BUILDLIST_MSG_NO_CONDITIONS"}},
            {NotEnoughFields, "NotEnoughFields", {.locaKey = "LOCA_ALL_NO_ROOM_ON_PLANET"}},
            {CapacityFull, "CapacityFull", {.locaKey = "LOCA_ROCKETSILO_NOT_ENOUGH_CAPACITY"}},
            {MaxLevelReached, "MaxLevelReached", {.locaKey = "LOCA_DEFENSE_ERROR_ONLY_ONE_SHILD"}},
            {TechnologyNotDemolishable, "TechnologyNotDemolishable", {.locaKey = "LOCA_BUILDLIST_MSG_DESTRUCT"}},
            {NotDemolishableMissileSiloOccupied, "NotDemolishableMissileSiloOccupied",
                {.locaKey = "LOCA_ERROR_ROCKETSILO_DESTROY"}},
            {MinLevelReached, "MinLevelReached", {.locaKey = "LOCA_BUILDLIST_MSG_LIST_NO_BUILDING"}},
            {FleetOccupied, "FleetOccupied", {.locaKey = "LOCA_FLEET_CURRENTLY_OCCUPIED"}},
            {LifeformTechnologyTreeLocked, "LifeformTechnologyTreeLocked",
                {.locaKey = "NotBuyableItemReason.Error.LifeformTechnologyTreeLocked"}},
            {LifeformTechnologyNotSelected, "LifeformTechnologyNotSelected",
                {.locaKey = "LOCA_LIFEFORM_TECHNOLOGY_NOT_FOUND"}},
            {TechnologyUnderConstruction, "TechnologyUnderConstruction",
                {.locaKey = "NotBuyableItemReason.Error.TechnologyUnderConstruction"}},
            {TechnologyBusy, "TechnologyBusy", {.locaKey = "NotBuyableItemReason.Error.TechnologyBusy"}},
            {TechnologyUnderDemolition, "TechnologyUnderDemolition",
                {.locaKey = "NotBuyableItemReason.Error.TechnologyUnderDemolition"}},
            {TechnologyBuildListActionInProgress, "TechnologyBuildListActionInProgress",
                {.locaKey = "NotBuyableItemReason.Error.TechnologyBuildListActionInProgress"}},
        });
    // The table is a local static, so the reference stays good until the program shuts down, and
    // the language guards its construction when several threads make the first call together.
    return table;
}

// Many names here also stand in NotBuyableItemReason, but with other values: WrongCharacterClass
// is 1 here and 20 there. A cast from one to the other compiles and gives a wrong reason.
template <>
const EnumTable& TableOf<NotPossibleReason>() {
    using enum NotPossibleReason;
    // Wire text and text key are set independently of each other. Cooldown, NoSlotSelected and
    // NotEnoughArtifacts have only a wire text, MissingResources and NotEnoughResources only a
    // key, and PreviousSlotNotSelected both. Where both stand, wire comes first, because
    // designated initialisers must follow the order in which the fields are declared.
    // MissingResources and NotEnoughResources are separate reasons with different texts, so they
    // cannot stand in for each other.
    static const EnumTable table(Unknown,
        {
            {VacationModeActive, "VacationModeActive"},
            {WrongCharacterClass, "WrongCharacterClass"},
            {NotBuildableOnLocation, "NotBuildableOnLocation"},
            {QueueFull, "QueueFull"},
            {MissingPrerequisites, "MissingPrerequisites"},
            {NotEnoughFields, "NotEnoughFields"},
            {CapacityFull, "CapacityFull"},
            {MaxLevelReached, "MaxLevelReached"},
            {TechnologyNotDemolishable, "TechnologyNotDemolishable"},
            {NotDemolishableMissileSiloOccupied, "NotDemolishableMissileSiloOccupied"},
            {MinLevelReached, "MinLevelReached"},
            {MissingResources, "MissingResources", {.locaKey = "LOCA_ALL_NOT_ENOUGH_RESOURCES"}},
            {TechnologyUnderConstruction, "TechnologyUnderConstruction"},
            {TechnologyBusy, "TechnologyBusy"},
            {TechnologyUnderDemolition, "TechnologyUnderDemolition"},
            {FleetOccupied, "FleetOccupied"},
            {PreviousSlotNotSelected, "PreviousSlotNotSelected",
                {.wire = "previousSlotNotSelected",
                    .locaKey = "Lifeforms.Techtree.LockedReason.PreviousSlotNotSelected"}},
            {PreviousTierNotFullySelected, "PreviousTierNotFullySelected",
                {.wire = "previousTierNotFullySelected",
                    .locaKey = "Lifeforms.Techtree.LockedReason.PreviousTierNotFullySelected"}},
            {NoRestoreAvailable, "NoRestoreAvailable",
                {.wire = "noRestoreAvailable", .locaKey = "Lifeforms.Techtree.LockedReason.NoRestoreAvailable"}},
            {Cooldown, "Cooldown", {.wire = "cooldown"}},
            {NoSlotSelected, "NoSlotSelected", {.wire = "noSlotSelected"}},
            {LifeformTechnologyNotSelected, "LifeformTechnologyNotSelected"},
            {NotEnoughArtifacts, "NotEnoughArtifacts", {.wire = "notEnoughArtifacts"}},
            {ClassActivationCooldown, "ClassActivationCooldown",
                {.wire = "classActivationCooldown", .locaKey = "ClassSelection.LockedReason.Cooldown"}},
            {NotEnoughResources, "NotEnoughResources", {.locaKey = "Shop.ErrorText.NotEnoughDm"}},
            {NoBargainLeft, "NoBargainLeft", {.wire = "noBargainLeft", .locaKey = "Generic.Items.TradeLimitReached"}},
            {Unknown, "Unknown"},
        });
    return table;
}

// The names here are in capitals with underscores, except for Unknown. Matching them against the
// other two enums by name therefore finds Unknown alone: QUEUE_FULL and QueueFull are different
// strings.
template <>
const EnumTable& TableOf<ReasonType>() {
    using enum ReasonType;
    // MISSING_PREREQUISITES is the one row with a text key, the same key that MissingPrerequisites
    // has in the table of NotBuyableItemReason. The other rows carry nothing but their name, so a
    // screen that needs words for them must get these elsewhere.
    static const EnumTable table(Unknown,
        {
            {VACATION_MODE, "VACATION_MODE"},
            {WRONG_CHARACTER_CLASS, "WRONG_CHARACTER_CLASS"},
            {WRONG_SPACE_OBJECT_TYPE, "WRONG_SPACE_OBJECT_TYPE"},
            {MISSING_PREREQUISITES, "MISSING_PREREQUISITES", {.locaKey = "LOCA_BUILDLIST_MSG_NO_CONDITIONS"}},
            {NOT_ENOUGH_FIELDS, "NOT_ENOUGH_FIELDS"},
            {MISSILE_CAPACITY, "MISSILE_CAPACITY"},
            {NOT_DEMOLISHABLE_MISSILE_SILO_OCCUPIED, "NOT_DEMOLISHABLE_MISSILE_SILO_OCCUPIED"},
            {NOT_DEMOLISHABLE_LOWEST_LEVEL_REACHED, "NOT_DEMOLISHABLE_LOWEST_LEVEL_REACHED"},
            {QUEUE_FULL, "QUEUE_FULL"},
            {MISSING_RESOURCES, "MISSING_RESOURCES"},
            {CONSTRUCTION_IN_PROGRESS, "CONSTRUCTION_IN_PROGRESS"},
            {TECHNOLOGY_BUILD_LIMIT, "TECHNOLOGY_BUILD_LIMIT"},
            {TECHNOLOGY_NOT_DEMOLISHABLE, "TECHNOLOGY_NOT_DEMOLISHABLE"},
            {BUILDING_IS_BUSY, "BUILDING_IS_BUSY"},
            {Unknown, "Unknown"},
        });
    return table;
}

}  // namespace zorna
