#pragma once

#include "core/enums/EnumAttributes.h"
#include "core/enums/EnumTexts.h"

namespace zorna {

/// Readers of what the members of an enumeration carry. A value that is no member carries nothing.
namespace detail {
const EnumAttributes& AttributesOf(const EnumTable& table, std::int64_t value);
}  // namespace detail

template <Enumeration E>
const EnumAttributes& GetAttributes(E value) {
    return detail::AttributesOf(TableOf<E>(), static_cast<std::int64_t>(value));
}

template <Enumeration E>
bool CannotDemolish(E value) {
    return GetAttributes(value).cannotDemolish;
}
template <Enumeration E>
bool IsLifeformFeature(E value) {
    return GetAttributes(value).isLifeformFeature;
}
template <Enumeration E>
PlayerClassTypes GetPlayerClass(E value) {
    return GetAttributes(value).playerClass;
}
template <Enumeration E>
bool HasDetails(E value) {
    return !GetAttributes(value).hasNoDetails;
}
template <Enumeration E>
NewsFeedType GetNewsFeed(E value) {
    return GetAttributes(value).newsFeed;
}
/// `Full` unless the member says otherwise.
template <Enumeration E>
WidgetSize GetWidgetType(E value) {
    const WidgetSize size = GetAttributes(value).widgetSize;
    return size != WidgetSize::Unknown ? size : WidgetSize::Full;
}

}  // namespace zorna
