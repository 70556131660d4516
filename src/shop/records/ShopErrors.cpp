/*
 * Gives the shop's error codes their names and texts, and the error bodies their JSON keys. An
 * enum table supplies the text key for a code, and a record table says which JSON key fills which
 * member. Most codes need nothing more, but the error for using an item also picks its text by its
 * other fields. Every table is a function-local static, built on the first call and kept until the
 * program ends, so the returned references stay valid.
 */
#include "shop/records/ShopErrors.h"

#include <algorithm>

#include "api/responses/CommonErrors.h"
#include "core/collections/Texts.h"
#include "core/enums/BuildLists.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/Record.h"
#include "shop/records/ReasonEnumExtensions.h"

namespace zorna {

template <>
const EnumTable& TableOf<Shop::GamePlayErrorType>() {
    using enum Shop::GamePlayErrorType;
    // MissingResources names its key outright, because its text lies under the prefix of the
    // ResourceShop table below and not under the one given here. ItemNotPurchasable names no key
    // and so depends on this prefix.
    static const EnumTable table(Unknown, "Shop.Error.GamePlay.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {MissingResources, "MissingResources", {.locaKey = "Error.ResourceShop.GamePlayError.MissingResources"}},
            {ItemNotPurchasable, "ItemNotPurchasable"},
        });
    return table;
}

template <>
const RecordTable& Wire<Shop::GamePlayError>() {
    using T = Shop::GamePlayError;
    static const RecordTable table = TableFor<T, ErrorBody>({{"missingResources", &T::MissingResources}});
    return table;
}

template <>
const EnumTable& TableOf<Activate::GamePlayErrorType>() {
    using enum Activate::GamePlayErrorType;
    // With kOwnKeys there is no prefix to fall back on, so a new row needs its own locaKey. The
    // two rows without one, ItemActivationNoBuildListEntry and
    // ItemNotActivatableOnSpaceObjectType, are handled in LocalizedError, which takes their text
    // from another field. A further row without a key would need a case there too.
    static const EnumTable table(Unknown, kOwnKeys,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {ItemActivationMissingAllianceRights, "ItemActivationMissingAllianceRights",
                {.locaKey = "LOCA_NETWORK_ERROR_NO_RIGHTS"}},
            {ItemActivationNotAllianceMember, "ItemActivationNotAllianceMember",
                {.locaKey = "LOCA_ALLY_ERROR_NO_MEMBER_ME"}},
            {ItemAlreadyInUse, "ItemAlreadyInUse", {.locaKey = "LOCA_ITEM_ALREADY_IN_USE"}},
            {ItemActiveOrOnCooldown, "ItemActiveOrOnCooldown", {.locaKey = "LANG_PREMIUM_ERROR_HAS_COOLDOWN"}},
            {ItemActivationLowerGrade, "ItemActivationLowerGrade", {.locaKey = "LANG_PREMIUM_ERROR_LOWER_GRADE"}},
            {ResourceGainZero, "ResourceGainZero", {.locaKey = "LANG_PREMIUM_ITEM_RESOURCE_WARN_STORAGE_FULL"}},
            {ItemNotActivatable, "ItemNotActivatable", {.locaKey = "Shop.Activate.ItemNotActivatable"}},
            {ItemActivationAdminNotAllowed, "ItemActivationAdminNotAllowed",
                {.locaKey = "LOCA_ERROR_NOT_ALLOWED_FOR_ADMINS"}},
            {ItemActivationMoonExists, "ItemActivationMoonExists",
                {.locaKey = "Shop.Activate.ItemActivationMoonExists"}},
            {ItemNotActivatableDuringExodus, "ItemNotActivatableDuringExodus",
                {.locaKey = "LOCA_ITEM_ACTIVATION_DURING_EXODUS"}},
            {ItemNotActivatableDuringRelocation, "ItemNotActivatableDuringRelocation",
                {.locaKey = "Shop.Activate.ItemNotActivatableDuringRelocation"}},
            {MissingItems, "MissingItems", {.locaKey = "Shop.Activate.MissingItems"}},
            {ItemOnCooldown, "ItemOnCooldown", {.locaKey = "LANG_PREMIUM_ERROR_HAS_COOLDOWN"}},
            {ItemActivationNoBuildListEntry, "ItemActivationNoBuildListEntry"},
            {MissingResources, "MissingResources", {.locaKey = "Shop.Activate.MissingResources"}},
            {ItemNotActivatableOnSpaceObjectType, "ItemNotActivatableOnSpaceObjectType"},
        });
    return table;
}

template <>
const EnumTable& TableOf<Activate::GamePlayError::BuildListTypes>() {
    using enum Activate::GamePlayError::BuildListTypes;
    // Several lists share a text: both production lists have one, and the lifeform lists reuse
    // those for construction and research. The wire names are spelled one by one because they
    // follow no single pattern: "productionextended" is all small letters, while
    // "lifeformConstruction" is not.
    static const EnumTable table(Unknown,
        {
            {Construction, "Construction",
                {.wire = "construction", .locaKey = "LANG_PREMIUM_ERROR_BLUEPRINT_NO_CONSTRUCTION"}},
            {Production, "Production", {.wire = "production", .locaKey = "Shop.Activate.BuildList.Production"}},
            {ProductionExtended, "ProductionExtended",
                {.wire = "productionextended", .locaKey = "Shop.Activate.BuildList.Production"}},
            {Research, "Research", {.wire = "research", .locaKey = "LANG_PREMIUM_ERROR_BLUEPRINT_NO_RESEARCH"}},
            {LifeformConstruction, "LifeformConstruction",
                {.wire = "lifeformConstruction", .locaKey = "LANG_PREMIUM_ERROR_BLUEPRINT_NO_CONSTRUCTION"}},
            {LifeformResearch, "LifeformResearch",
                {.wire = "lifeformResearch", .locaKey = "LANG_PREMIUM_ERROR_BLUEPRINT_NO_RESEARCH"}},
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR"}},
        });
    return table;
}

// Picks the text by the error code first. Two codes hand over to a field that says more, the place
// or the build list; one fills in the names of the resources; the rest take the text of their own
// row.
Localizable Activate::GamePlayError::LocalizedError() const {
    switch (Error()) {
        case GamePlayErrorType::ItemNotActivatableOnSpaceObjectType:
            // The code alone cannot tell a planet from a moon, so the place that came with the
            // error decides the text.
            return ReasonEnumExtensions::NotActivatableAt(SpaceObjectType);
        case GamePlayErrorType::ItemActivationNoBuildListEntry:
            // This looks up the key in the BuildListTypes table, not in the error table, whose row
            // for this code has no key. Research, for example, gives
            // LANG_PREMIUM_ERROR_BLUEPRINT_NO_RESEARCH.
            return {GetLocaKey(BuildListType)};
        case GamePlayErrorType::MissingResources: {
            std::vector<std::string> names;
            for (const zorna::ResourceType resource : MissingResources) {
                // Resources that are not known have no name worth showing and are left out: two
                // known ones and an Unknown give two names with one comma between them. If none is
                // left, the argument is an empty text, but the message is still returned.
                if (resource != zorna::ResourceType::Unknown) {
                    names.push_back(Localize(resource));
                }
            }
            return {GetLocaKey(Error()), {StringJoin(names, ", ")}};
        }
        default:
            return EnumError::LocalizedError();
    }
}

template <>
const RecordTable& Wire<Activate::GamePlayError::Items>() {
    using T = Activate::GamePlayError::Items;
    // The key is "ID" in capitals, unlike the "id" that shop items and packages use.
    static const RecordTable table = TableFor<T>({{"ID", &T::ID}});
    return table;
}

template <>
const RecordTable& Wire<Activate::GamePlayError>() {
    using T = Activate::GamePlayError;
    // SkipNull() stands on the two enum members, which have no empty state that could hold a null.
    static const RecordTable table = TableFor<T, ErrorBody>({
        {"items", &T::MissingItems},
        {"cooldown", &T::Cooldown},
        {"buildListType", &T::BuildListType, SkipNull()},
        {"missingResources", &T::MissingResources},
        {"spaceObjectType", &T::SpaceObjectType, SkipNull()},
    });
    return table;
}

template <>
const EnumTable& TableOf<Activate::ResourceNotFoundErrorType>() {
    // The helper can serve both not-found enums because they have the same three values; only the
    // text key differs.
    static const auto table = NotFoundTable<Activate::ResourceNotFoundErrorType>("Shop.Activate.ResourceNotFound");
    return table;
}

template <>
const RecordTable& Wire<Activate::ResourceNotFoundError>() {
    using T = Activate::ResourceNotFoundError;
    // The key begins with a capital here, while the ResourceShop error below has "resourceType".
    // Keep each as it is written.
    static const RecordTable table = TableFor<T, ErrorBody>({{"ResourceType", &T::ResourceType}});
    return table;
}

template <>
const EnumTable& TableOf<ResourceShop::ResourceNotFoundErrorType>() {
    static const auto table =
        NotFoundTable<ResourceShop::ResourceNotFoundErrorType>("Error.ResourceShop.ResourceNotFound");
    return table;
}

template <>
const RecordTable& Wire<ResourceShop::ResourceNotFoundError>() {
    using T = ResourceShop::ResourceNotFoundError;
    // The member is named Resource, but its JSON key is "resourceType"; renaming one does not call
    // for renaming the other.
    static const RecordTable table = TableFor<T, ErrorBody>({{"resourceType", &T::Resource}});
    return table;
}

template <>
const EnumTable& TableOf<ResourceShop::GamePlayErrorType>() {
    using enum ResourceShop::GamePlayErrorType;
    // The rows after ServiceError give no key, so their texts hang on this prefix and their names.
    // Renaming a row's text therefore also means renaming its entry in the translations. The Shop
    // table above names the MissingResources key of this group in full.
    static const EnumTable table(Unknown, "Error.ResourceShop.GamePlayError.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {MissingResources, "MissingResources"},
            {ResourcePackageNotBuyable, "ResourcePackageNotBuyable"},
            {ResourcePackageInvalidDisplayCosts, "ResourcePackageInvalidDisplayCosts"},
            {ResourcePackageResultResourceGainZero, "ResourcePackageResultResourceGainZero"},
            {ResourceNotAvailableInResourcePackage, "ResourceNotAvailableInResourcePackage"},
        });
    return table;
}

// Searches the list from the front; an empty list gives false.
bool ResourceShop::GamePlayError::HasMissingResource(ResourceType resource) const {
    return std::ranges::find(MissingResources, resource) != MissingResources.end();
}

template <>
const RecordTable& Wire<ResourceShop::GamePlayError>() {
    using T = ResourceShop::GamePlayError;
    // These keys begin with capitals, unlike "missingResources" in the other two errors that carry
    // such a list.
    static const RecordTable table = TableFor<T, ErrorBody>({
        {"MissingResources", &T::MissingResources},
        {"AllowedResources", &T::AllowedResources},
    });
    return table;
}

}  // namespace zorna
