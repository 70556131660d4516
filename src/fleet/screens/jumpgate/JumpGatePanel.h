#pragma once

#include <QVariantList>

#include "core/time/Clock.h"
#include "ui/cells/places/WorldFace.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class BoundedScrollRect;
class JumpGateController;
class JumpGateModel;
class PlanetModel;
class SendFleetViewModel;
class SettingsModel;
class ToolTipController;
class WaitableButton;

/// Sends ships from a moon to another one in no time. While the gate cools down, only the time that is left is shown.
class JumpGatePanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::BoundedScrollRect* scroll MEMBER m_scroll)
    Q_PROPERTY(zorna::WaitableButton* jumpButton MEMBER m_jumpButton)
    Q_PROPERTY(bool inGrid READ IsGridView NOTIFY Changed)
    /// The moons to which the gate leads, `WorldFace` each, and the chosen one; -1 for none.
    Q_PROPERTY(QVariantList targets MEMBER m_targets NOTIFY Changed)
    Q_PROPERTY(int chosen READ Chosen NOTIFY Changed)
    Q_PROPERTY(zorna::WorldFace moon READ Moon NOTIFY Changed)
    Q_PROPERTY(bool isCoolingDown READ IsCoolingDown NOTIFY Changed)
    Q_PROPERTY(zorna::TimePoint cooldown MEMBER m_cooldown NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void Choose(int target);
    Q_INVOKABLE void ToggleView();
    Q_INVOKABLE void Jump();
    Q_INVOKABLE void GoBack();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    bool IsGridView() const;
    int Chosen() const;
    WorldFace Moon() const;
    bool IsCoolingDown() const { return m_cooldown != TimePoint(); }
    void ShowGate();
    void ShowButton();

    Service<JumpGateController> m_gates{this};
    Service<const JumpGateModel> m_model{this};
    Service<const PlanetModel> m_planet{this};
    Service<SettingsModel> m_settings{this};
    Service<SendFleetViewModel> m_fleet{this};
    Service<ToolTipController> m_toasts{this};
    BoundedScrollRect* m_scroll = nullptr;
    WaitableButton* m_jumpButton = nullptr;
    QVariantList m_targets;
    TimePoint m_cooldown;
    Subscription m_cooledDown;
};

}  // namespace zorna
