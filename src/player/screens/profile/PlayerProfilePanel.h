#pragma once

#include <QPointer>

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class PlayerModel;
class ProfileOverview;
class ToolTipController;
struct PanelList;

/// The player's own profile.
class PlayerProfilePanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::ProfileOverview* profile MEMBER m_profile)

public:
    using BaseSubPanel::BaseSubPanel;
    void InjectDependencies(const PlayerModel& player, ToolTipController& toasts, const PanelList& screens) {
        m_player = &player;
        m_toasts = &toasts;
        m_screens = &screens;
    }
    void UpdateHeader(BaseHeader& header) override;
    Q_INVOKABLE void Edit();

protected:
    void OnEnabled() override;

private:
    const PlayerModel* m_player = nullptr;
    ToolTipController* m_toasts = nullptr;
    const PanelList* m_screens = nullptr;
    ProfileOverview* m_profile = nullptr;
};

}  // namespace zorna
