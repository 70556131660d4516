#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class AllianceController;
class AllianceModel;
class DropdownPanel;
class PlayerController;

/// The player's alliance, or the ways to one. Its sections come and go with what his rank allows.
class AlliancePanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::DropdownPanel* sections MEMBER m_sections)

protected:
    void OnEnabled() override;

private:
    Service<AllianceController> m_alliances{this};
    Service<PlayerController> m_players{this};
    Service<const AllianceModel> m_model{this};
    DropdownPanel* m_sections = nullptr;
};

}  // namespace zorna
