#include "ui/widgets/WidgetController.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>

#include "account/models/UserModel.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/EnumTable.h"
#include "core/formatting/Numbers.h"
#include "core/json/Json.h"
#include "core/storage/CryptHelper.h"
#include "core/storage/DiskCache.h"
#include "core/storage/IPreferences.h"

namespace zorna {
namespace {

constexpr const char* KEY_PREFIX = "widgets_";
constexpr WidgetId DefaultWidgets[] = {
    WidgetId::Diameter, WidgetId::Temperature, WidgetId::Position, WidgetId::TotalShips};

std::string KeyOf(std::int64_t spaceObjectId) { return KEY_PREFIX + std::to_string(spaceObjectId); }

WidgetId Parse(const std::string& element) {
    if (const auto number = ParseWholeNumber(element)) {
        const EnumMember* member = TableOf<WidgetId>().Find(*number);
        return member != nullptr ? static_cast<WidgetId>(*number) : WidgetId::Unknown;
    }
    const EnumMember* member = TableOf<WidgetId>().FindWireTextIgnoringCase(element);
    return member != nullptr ? static_cast<WidgetId>(member->value) : WidgetId::Unknown;
}

std::vector<std::string> DefaultNames() {
    std::vector<std::string> names;
    std::ranges::transform(DefaultWidgets, std::back_inserter(names), ToEnumMemberString<WidgetId>);
    return names;
}

}  // namespace

zorna::WidgetSize WidgetData::WidgetSize() const { return GetWidgetType(WidgetId); }

const WidgetData* WidgetList::Find(WidgetId id) const {
    const auto found = std::ranges::find(Widgets, id, &WidgetData::WidgetId);
    return found != Widgets.end() ? &*found : nullptr;
}

std::optional<std::vector<std::string>> WidgetController::LoadList(std::int64_t spaceObjectId) const {
    const auto stored = m_preferences.Get<std::string>(KeyOf(spaceObjectId));
    return stored.empty() ? std::nullopt : FromJson<std::vector<std::string>>(stored);
}

void WidgetController::StoreList(std::int64_t spaceObjectId, const std::vector<std::string>& elements) {
    m_preferences.Set(
        KeyOf(spaceObjectId), elements.empty() ? "[]" : fmt::format("[\n  {}\n]", fmt::join(elements, ",\n  ")));
}

std::vector<WidgetId> WidgetController::LoadWidgetsForPlanet(std::int64_t spaceObjectId) const {
    std::vector<WidgetId> widgets;
    for (const std::string& element : LoadList(spaceObjectId).value_or(DefaultNames())) {
        const WidgetId id = Parse(element);
        if (m_widgets.Find(id) != nullptr && std::ranges::find(widgets, id) == widgets.end()) {
            widgets.push_back(id);
        }
    }
    return widgets;
}

bool WidgetController::AreWidgetsDefault(std::int64_t spaceObjectId) const { return !LoadList(spaceObjectId); }

std::size_t WidgetController::Count(std::int64_t spaceObjectId, WidgetSize size) const {
    return static_cast<std::size_t>(
        std::ranges::count(LoadWidgetsForPlanet(spaceObjectId), size, GetWidgetType<WidgetId>));
}

bool WidgetController::IsWidgetLimitReached(std::int64_t spaceObjectId, WidgetSize size) const {
    return Count(spaceObjectId, size) >= (size == WidgetSize::Full ? MAX_FULL_WIDGETS : MAX_COMPACT_WIDGETS);
}

bool WidgetController::AddWidgetForSpaceObject(const WidgetCacheKey& widget) {
    std::vector<std::string> elements = LoadList(widget.SpaceObjectId).value_or(DefaultNames());
    if (std::ranges::find(elements, widget.WidgetId, Parse) != elements.end()) {
        return false;
    }
    elements.push_back(ToEnumMemberString(widget.WidgetId));
    for (std::string& element : elements) {
        element.insert(0, 1, '"').push_back('"');
    }
    StoreList(widget.SpaceObjectId, elements);
    m_listUpdates.OnNext(widget);
    return true;
}

bool WidgetController::RemoveWidgetForSpaceObject(const WidgetCacheKey& widget) {
    std::vector<std::string> remaining;
    bool isRemoved = false;
    for (const std::string& element : LoadList(widget.SpaceObjectId).value_or(DefaultNames())) {
        const WidgetId id = Parse(element);
        if (id == widget.WidgetId) {
            isRemoved = true;
        } else if (id != WidgetId::Unknown) {
            remaining.push_back('"' + ToEnumMemberString(id) + '"');
        }
    }
    StoreList(widget.SpaceObjectId, remaining);
    m_listUpdates.OnNext(widget);
    return isRemoved;
}

void WidgetController::ResetDefaults(std::int64_t spaceObjectId) {
    m_preferences.Remove(KeyOf(spaceObjectId));
    m_listUpdates.OnNext({WidgetId::Unknown, spaceObjectId});
}

void WidgetController::SaveWidgetListForSpaceObject(
    std::int64_t spaceObjectId, const std::vector<WidgetId>& currentList) {
    std::vector<std::string> numbers;
    for (const WidgetId id : currentList) {
        numbers.push_back(std::to_string(static_cast<std::int32_t>(id)));
    }
    if (!numbers.empty()) {
        StoreList(spaceObjectId, numbers);
    }
}

std::string WidgetController::WidgetsKeyPrefix() const { return KEY_PREFIX + m_users.SelectedGameAccountId.Value(); }

std::string WidgetController::FileOf(const WidgetCacheKey& widget) const {
    return CryptHelper::Md5(
        fmt::format("{}{}_{}", WidgetsKeyPrefix(), ToEnumMemberString(widget.WidgetId), widget.SpaceObjectId));
}

std::optional<std::string> WidgetController::LoadWidgetUserConfiguration(const WidgetCacheKey& widget) const {
    return DiskCache::Current().LoadFromCache(WidgetsKeyPrefix(), FileOf(widget));
}

void WidgetController::SaveWidgetConfiguration(const WidgetCacheKey& widget, std::string configuration) {
    if (!configuration.empty()) {
        DiskCache::Current().WriteToCache(WidgetsKeyPrefix(), FileOf(widget), std::move(configuration));
        m_widgetUpdates.OnNext(widget.WidgetId);
    }
}

}  // namespace zorna
