#pragma once

#include "core/streams/Draft.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class SettingsController;
class SettingsModel;
class ToggleButton;
class ToldOperations;

/// How the menu and the galaxy look. What stays on the device holds at once; what the server keeps is sent when the
/// player leaves or puts the phone away.
class GameDisplaySettings : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::ToggleButton* navigationType MEMBER m_navigationTypeToggle)
    Q_PROPERTY(zorna::ToggleButton* navigationLabels MEMBER m_navigationWithLabelsToggle)
    Q_PROPERTY(zorna::ToggleButton* plainMoons MEMBER m_showPlainMoonSkinInGalaxy)
    Q_PROPERTY(zorna::ToggleButton* hideFilteredSlots MEMBER m_hideFilteredSlotsInGalaxy)
    /// The menu stands in a line; else it opens as a fan, whose entries can have names.
    Q_PROPERTY(bool linearMenu MEMBER m_hasLinearMenu NOTIFY Changed)
    /// The server lets the player choose plain moons.
    Q_PROPERTY(bool offersPlainMoons MEMBER m_offersPlainMoons NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void ShowStoredMoons();
    void SaveMoons();

    Service<SettingsController> m_controller{this};
    Service<SettingsModel> m_model{this};
    Service<ToldOperations> m_told{this};
    ToggleButton* m_navigationTypeToggle = nullptr;
    ToggleButton* m_navigationWithLabelsToggle = nullptr;
    ToggleButton* m_showPlainMoonSkinInGalaxy = nullptr;
    ToggleButton* m_hideFilteredSlotsInGalaxy = nullptr;
    Draft<bool> m_showsPlainMoons;
    /// Choices that the server has not answered yet.
    int m_savings = 0;
    Lifetime m_lifetime;
    bool m_hasLinearMenu = true;
    bool m_offersPlainMoons = false;
};

}  // namespace zorna
