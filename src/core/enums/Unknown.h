#pragma once

#include <cstdint>

namespace zorna {

enum class ActionType;
enum class AuthType;
enum class ClassActivationType;
enum class CombatSide;
enum class DestroyedType;
enum class FleetOperationType;
enum class HPRankType : std::uint8_t;
enum class MessageCategoryType;
enum class NewsFeedType : std::int32_t;
enum class NotBuyableItemReason;
enum class PositionActionType;
enum class ReasonType;
enum class ResourceType;
enum class Scene;

/// An enumeration's `Unknown`, for headers that need no other member: `ResourceType Type = kUnknown<ResourceType>;`.
/// Members keep their numbers, so these stay as they are.
template <class E>
inline constexpr E kUnknown = E::Unknown;
template <>
inline constexpr ActionType kUnknown<ActionType>{6};
template <>
inline constexpr AuthType kUnknown<AuthType>{5};
template <>
inline constexpr ClassActivationType kUnknown<ClassActivationType>{4};
template <>
inline constexpr CombatSide kUnknown<CombatSide>{4};
template <>
inline constexpr DestroyedType kUnknown<DestroyedType>{4};
template <>
inline constexpr FleetOperationType kUnknown<FleetOperationType>{4};
template <>
inline constexpr HPRankType kUnknown<HPRankType>{6};
template <>
inline constexpr MessageCategoryType kUnknown<MessageCategoryType>{26};
template <>
inline constexpr NewsFeedType kUnknown<NewsFeedType>{6};
template <>
inline constexpr NotBuyableItemReason kUnknown<NotBuyableItemReason>{19};
template <>
inline constexpr PositionActionType kUnknown<PositionActionType>{7};
template <>
inline constexpr ReasonType kUnknown<ReasonType>{14};
template <>
inline constexpr ResourceType kUnknown<ResourceType>{9};
template <>
inline constexpr Scene kUnknown<Scene>{-1};

}  // namespace zorna
