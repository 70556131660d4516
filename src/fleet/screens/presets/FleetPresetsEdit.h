#pragma once

#include "fleet/records/FleetTemplate.h"
#include "ui/cells/numbers/PlanetTechnologyItemType.h"
#include "ui/kit/components/FilledItems.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class BoundedScrollRect;
class DataDropdown;
class FleetController;
class FleetPresetsModel;
class GenericModalManager;
class InputFieldScript;
class PlayerModel;
class TechnologyModel;
class ToolTipController;
class WaitableButton;

/// Where a preset gets its name and its ships; one for expeditions also their speed and how long they stay.
class FleetPresetsEdit : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::InputFieldScript* nameInput MEMBER m_fleetPresetName)
    Q_PROPERTY(zorna::DataDropdown* speedDropdown MEMBER m_expeditionDropdownSpeed)
    Q_PROPERTY(zorna::DataDropdown* holdingTimeDropdown MEMBER m_expeditionDropdownHoldingTime)
    Q_PROPERTY(zorna::WaitableButton* saveButton MEMBER m_saveButton)
    Q_PROPERTY(zorna::BoundedScrollRect* scroll MEMBER m_scroll)
    Q_PROPERTY(bool isExpedition READ IsExpedition NOTIFY TypeChanged)
    /// The row of one type of ships, and where the rows stand.
    Q_PROPERTY(QQmlComponent* row MEMBER m_row)
    Q_PROPERTY(QQuickItem* rows MEMBER m_place)

public:
    static constexpr std::int64_t MinPresetNameLength = 3;

    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void Save();

signals:
    void TypeChanged();

protected:
    void OnEnabled() override;

private:
    bool IsExpedition() const;
    void ShowShips();
    void ShowExpeditionOptions();

    Service<FleetController> m_fleets{this};
    Service<const FleetPresetsModel> m_model{this};
    Service<const TechnologyModel> m_technologies{this};
    Service<const PlayerModel> m_player{this};
    Service<ToolTipController> m_toasts{this};
    Service<const GenericModalManager> m_suggestions{this};
    InputFieldScript* m_fleetPresetName = nullptr;
    DataDropdown* m_expeditionDropdownSpeed = nullptr;
    DataDropdown* m_expeditionDropdownHoldingTime = nullptr;
    WaitableButton* m_saveButton = nullptr;
    BoundedScrollRect* m_scroll = nullptr;
    /// The preset as it was before; a new one is empty.
    FleetTemplate m_preset;
    QQmlComponent* m_row = nullptr;
    QQuickItem* m_place = nullptr;
    FilledItems<PlanetTechnologyItemType> m_ships;
};

}  // namespace zorna
