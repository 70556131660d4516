#include "planet/screens/home/widgets/TotalPlanetsConfig.h"

#include "core/json/Json.h"
#include "core/json/Record.h"
#include "ui/widgets/WidgetController.h"

namespace zorna {

template <>
const RecordTable& Wire<TotalPlanetsConfig::Settings>() {
    using T = TotalPlanetsConfig::Settings;
    static const RecordTable table = TableFor<T>({{"isTotalOwned", &T::IsTotalOwned}});
    return table;
}

std::optional<TotalPlanetsConfig::Settings> TotalPlanetsConfig::Load(
    const WidgetController& controller, const WidgetCacheKey& widget) {
    const auto stored = controller.LoadWidgetUserConfiguration(widget);
    return stored ? FromJson<Settings>(*stored) : std::nullopt;
}

void TotalPlanetsConfig::InitializeCurrentConfiguration(const WidgetCacheKey& widget) {
    m_widget = widget;
    const auto settings = Load(*m_controller, widget);
    (settings && settings->IsTotalOwned ? m_ownedToggle : m_possibleToggle)->SetIsOn(true);
    if (!settings) {
        Save(false);
    }
}

void TotalPlanetsConfig::Save(bool isTotalOwned) {
    m_controller->SaveWidgetConfiguration(m_widget, ToJson(Settings{isTotalOwned}).value_or(""));
}

}  // namespace zorna

#include "moc_TotalPlanetsConfig.cpp"
