#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

class DataDropdown;
class FleetController;
class ToolTipController;
namespace SendFleet {
struct TacticalRetreat;
}

/// At which superiority of an attacker the ships at home flee. The server keeps this setting.
class TacticalRetreatChoice : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(TacticalRetreatBase)
    Q_PROPERTY(zorna::DataDropdown* dropdown MEMBER m_dropdown)

protected:
    void OnEnabled() override;

private:
    /// Shows what the server has.
    void Load();
    void Initialize(const zorna::SendFleet::TacticalRetreat& setting);
    void UpdateRemoteState(std::int32_t state);

    DataDropdown* m_dropdown = nullptr;
    /// What the player has chosen last.
    std::int32_t m_chosen = 0;
    Service<FleetController> m_fleetController{this};
    Service<ToolTipController> m_toolTipController{this};
    Lifetime m_lifetime;
};

}  // namespace zorna
