#pragma once

#include <map>

#include "core/streams/ReactiveProperty.h"
#include "core/streams/Subject.h"
#include "ui/widgets/WidgetData.h"

namespace zorna {

class IPreferences;
class UserModel;

/// Which widgets stand on the home screen of each planet and moon, in which order, and how each is set up. The device
/// keeps both.
class WidgetController {
public:
    static constexpr std::size_t MAX_FULL_WIDGETS = 4;
    static constexpr std::size_t MAX_COMPACT_WIDGETS = 4;

    WidgetController(IPreferences& preferences, const UserModel& users, const WidgetList& widgets)
        : m_preferences(preferences)
        , m_users(users)
        , m_widgets(widgets) {}

    /// Those that there are, in the order that the player has given them.
    std::vector<WidgetId> LoadWidgetsForPlanet(std::int64_t spaceObjectId) const;
    /// The player has changed nothing there.
    bool AreWidgetsDefault(std::int64_t spaceObjectId) const;
    std::size_t Count(std::int64_t spaceObjectId, WidgetSize size) const;
    bool IsWidgetLimitReached(std::int64_t spaceObjectId, WidgetSize size) const;

    /// Both say whether it changed anything.
    bool AddWidgetForSpaceObject(const WidgetCacheKey& widget);
    bool RemoveWidgetForSpaceObject(const WidgetCacheKey& widget);
    void ResetDefaults(std::int64_t spaceObjectId);
    /// Another order of the same ones.
    void SaveWidgetListForSpaceObject(std::int64_t spaceObjectId, const std::vector<WidgetId>& currentList);

    /// The JSON text of how a widget is set up; nothing before the player has done so.
    std::optional<std::string> LoadWidgetUserConfiguration(const WidgetCacheKey& widget) const;
    void SaveWidgetConfiguration(const WidgetCacheKey& widget, std::string configuration);

    /// The list of a planet or moon has changed. What is stored is complete by then.
    Observable<WidgetCacheKey> SpaceObjectWidgetUpdate() const { return m_listUpdates; }
    /// A widget has been set up anew.
    Observable<WidgetId> LastUpdatedWidget() const { return m_widgetUpdates; }
    /// The player is arranging them.
    ReactiveProperty<bool> ConfigurationModeActive;

private:
    /// Names, or numbers as their digits; nothing without a list that can be read.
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
