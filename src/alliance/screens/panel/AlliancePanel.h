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

public:
    using BaseSubPanel::BaseSubPanel;
    void InjectDependencies(AllianceController& alliances, PlayerController& players, const AllianceModel& model) {
        m_alliances = &alliances;
        m_players = &players;
        m_model = &model;
    }
    void UpdateHeader(BaseHeader& header) override { ShowBasicHeader(header, {"BottomPanel.Alliance"}); }

protected:
    void OnEnabled() override;

private:
    AllianceController* m_alliances = nullptr;
    PlayerController* m_players = nullptr;
    const AllianceModel* m_model = nullptr;
    DropdownPanel* m_sections = nullptr;
};

}  // namespace zorna
