#pragma once

#include <map>

#include "core/streams/ReactiveProperty.h"
#include "core/streams/Subject.h"
#include "ui/widgets/WidgetData.h"

namespace zorna {

class IPreferences;
class UserModel;

/// Knows which widgets stand on the home screen of each planet and moon, in which order, and how each is set up. The
/// device keeps all of that.
class WidgetController {
public:
    static constexpr std::size_t MAX_FULL_WIDGETS = 4;
    static constexpr std::size_t MAX_COMPACT_WIDGETS = 4;

    WidgetController(IPreferences& preferences, const UserModel& users, const WidgetList& widgets)
        : m_preferences(preferences)
        , m_users(users)
        , m_widgets(widgets) {}

    /// The widgets of a planet or moon that this version knows, in the order that the player has given them.
    std::vector<WidgetId> LoadWidgetsForPlanet(std::int64_t spaceObjectId) const;
    /// Whether the player has changed nothing about the widgets there.
    bool AreWidgetsDefault(std::int64_t spaceObjectId) const;
    std::size_t Count(std::int64_t spaceObjectId, WidgetSize size) const;
    bool IsWidgetLimitReached(std::int64_t spaceObjectId, WidgetSize size) const;

    /// Both return whether they have changed anything.
    bool AddWidgetForSpaceObject(const WidgetCacheKey& widget);
    bool RemoveWidgetForSpaceObject(const WidgetCacheKey& widget);
    void ResetDefaults(std::int64_t spaceObjectId);
    /// Stores another order of the same widgets.
    void SaveWidgetListForSpaceObject(std::int64_t spaceObjectId, const std::vector<WidgetId>& currentList);

    /// The JSON text of how a widget is set up; nothing before the player has done so.
    std::optional<std::string> LoadWidgetUserConfiguration(const WidgetCacheKey& widget) const;
    void SaveWidgetConfiguration(const WidgetCacheKey& widget, std::string configuration);

    /// Tells that the list of a planet or moon has changed. The new list is stored by then.
    Observable<WidgetCacheKey> SpaceObjectWidgetUpdate() const { return m_listUpdates; }
    /// Tells that a widget has been set up anew.
    Observable<WidgetId> LastUpdatedWidget() const { return m_widgetUpdates; }
    /// Whether the player is arranging the widgets.
    ReactiveProperty<bool> ConfigurationModeActive;

private:
    /// The stored list, as names or as the digits of numbers; nothing without a list that can be read.
    std::optional<std::vector<std::string>> LoadList(std::int64_t spaceObjectId) const;
    void StoreList(std::int64_t spaceObjectId, const std::vector<std::string>& elements);
    std::string WidgetsKeyPrefix() const;
    std::string FileOf(const WidgetCacheKey& widget) const;

    IPreferences& m_preferences;
    const UserModel& m_users;
    const WidgetList& m_widgets;
    Subject<WidgetCacheKey> m_listUpdates;
    Subject<WidgetId> m_widgetUpdates;
};

}  // namespace zorna
