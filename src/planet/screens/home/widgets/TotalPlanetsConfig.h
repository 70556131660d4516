#pragma once

#include "core/json/JsonForm.h"
#include "ui/kit/buttons/Toggle.h"
#include "ui/widgets/WidgetConfiguration.h"

namespace zorna {

class WidgetController;

/// Whether the planets are counted among those that the player has, or among those that there can be.
class TotalPlanetsConfig : public WidgetConfiguration {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Toggle* ownedToggle MEMBER m_ownedToggle)
    Q_PROPERTY(zorna::Toggle* possibleToggle MEMBER m_possibleToggle)

public:
    struct Settings {
        bool IsTotalOwned = false;
        bool operator==(const Settings&) const = default;
    };
    static std::optional<Settings> Load(const WidgetController& controller, const WidgetCacheKey& widget);

    void InitializeCurrentConfiguration(const WidgetCacheKey& widget) override;
    void OnSavePressed() override { Save(m_ownedToggle->IsOn()); }

private:
    void Save(bool isTotalOwned);

    Service<WidgetController> m_controller{this};
    WidgetCacheKey m_widget;
    Toggle* m_ownedToggle = nullptr;
    Toggle* m_possibleToggle = nullptr;
};
template <>
const RecordTable& Wire<TotalPlanetsConfig::Settings>();

}  // namespace zorna
