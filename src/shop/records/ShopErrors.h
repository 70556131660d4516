/*
 * Declares the errors that can answer three kinds of shop request: buying an item, using one, and
 * buying an officer or a package. Each kind has its own namespace, so the same type names recur
 * with different codes and fields. An error struct joins a code from its enum with the details
 * that belong to it; the TableOf and Wire specializations supply the texts and the JSON form.
 */
#pragma once

#include "api/responses/ErrorBodies.h"
#include "planet/records/BuildListErrors.h"

namespace zorna {

// Declaring the enums with their underlying types is enough to hold them by value, so their
// headers are not needed here. The underlying type must agree with the definition: int for this
// one, std::uint8_t for the next.
enum class ResourceType;
enum class SpaceObjectType : std::uint8_t;

namespace Shop {

enum class GamePlayErrorType { Unknown, ServiceError, MissingResources, ItemNotPurchasable };

}  // namespace Shop

namespace Activate {

enum class GamePlayErrorType {
    Unknown,
    ServiceError,
    ItemActivationMissingAllianceRights,
    ItemActivationNotAllianceMember,
    ItemAlreadyInUse,
    ItemActiveOrOnCooldown,
    ItemActivationLowerGrade,
    ResourceGainZero,
    ItemNotActivatable,
    ItemActivationAdminNotAllowed,
    ItemActivationMoonExists,
    ItemNotActivatableDuringExodus,
    ItemNotActivatableDuringRelocation,
    MissingItems,
    ItemOnCooldown,
    ItemActivationNoBuildListEntry,
    MissingResources,
    ItemNotActivatableOnSpaceObjectType,
};

// It has the same values as the enum in ResourceShop but stays a type of its own, since TableOf is
// specialized by type and the two need different texts.
enum class ResourceNotFoundErrorType { Unknown, ServiceError, ResourceNotFound };

}  // namespace Activate

namespace ResourceShop {

enum class ResourceNotFoundErrorType { Unknown, ServiceError, ResourceNotFound };

enum class GamePlayErrorType {
    Unknown,
    ServiceError,
    MissingResources,
    ResourcePackageNotBuyable,
    ResourcePackageInvalidDisplayCosts,
    ResourcePackageResultResourceGainZero,
    ResourceNotAvailableInResourcePackage,
};

}  // namespace ResourceShop

// A specialization must be declared before anything uses it, so these stand ahead of the structs
// built on the enums.
template <>
const EnumTable& TableOf<Shop::GamePlayErrorType>();
template <>
const EnumTable& TableOf<Activate::GamePlayErrorType>();
template <>
const EnumTable& TableOf<Activate::ResourceNotFoundErrorType>();
template <>
const EnumTable& TableOf<ResourceShop::ResourceNotFoundErrorType>();
template <>
const EnumTable& TableOf<ResourceShop::GamePlayErrorType>();

namespace Shop {

/// An item cannot be bought.
struct GamePlayError : EnumError<GamePlayErrorType> {
    // The elements are MissingResource records, not the plain ResourceType values that the other
    // two errors list.
    std::vector<MissingResource> MissingResources;
    bool operator==(const GamePlayError&) const = default;
};

}  // namespace Shop

template <>
const RecordTable& Wire<Shop::GamePlayError>();

namespace Activate {

/// An item cannot be used.
struct GamePlayError : EnumError<GamePlayErrorType> {
    // Unknown comes last here, while the error codes have it first, so a zero value means
    // Construction.
    enum class BuildListTypes {
        Construction,
        Production,
        ProductionExtended,
        Research,
        LifeformConstruction,
        LifeformResearch,
        Unknown,
    };
    struct Items {
        std::string ID;
        bool operator==(const Items&) const = default;
    };

    std::vector<Items> MissingItems;
    // Kept as text, whereas the cooldown of a NotBuyableReason is a number.
    std::string Cooldown;
    BuildListTypes BuildListType = BuildListTypes::Construction;
    std::vector<ResourceType> MissingResources;
    // The type needs its namespace because the member has the same name and hides it inside the
    // struct.
    zorna::SpaceObjectType SpaceObjectType{};

    // Depends on SpaceObjectType, BuildListType or MissingResources for the codes that speak of
    // them, so fill those in before asking for the text.
    Localizable LocalizedError() const;
    bool operator==(const GamePlayError&) const = default;
};

struct ResourceNotFoundError : EnumError<ResourceNotFoundErrorType, 404> {
    // A text, not the enum of the same name, which this member hides within the struct.
    std::string ResourceType;
    bool operator==(const ResourceNotFoundError&) const = default;
};

}  // namespace Activate

template <>
const EnumTable& TableOf<Activate::GamePlayError::BuildListTypes>();
template <>
const RecordTable& Wire<Activate::GamePlayError::Items>();
template <>
const RecordTable& Wire<Activate::GamePlayError>();
template <>
const RecordTable& Wire<Activate::ResourceNotFoundError>();

namespace ResourceShop {

/// There is no such item, officer or package.
struct ResourceNotFoundError : EnumError<ResourceNotFoundErrorType, 404> {
    std::string Resource;
    bool operator==(const ResourceNotFoundError&) const = default;
};

/// An officer or a package cannot be bought.
struct GamePlayError : EnumError<GamePlayErrorType> {
    std::vector<ResourceType> MissingResources;
    std::vector<ResourceType> AllowedResources;

    bool HasMissingResource(ResourceType resource) const;
    bool operator==(const GamePlayError&) const = default;
};

}  // namespace ResourceShop

template <>
const RecordTable& Wire<ResourceShop::ResourceNotFoundError>();
template <>
const RecordTable& Wire<ResourceShop::GamePlayError>();

}  // namespace zorna
