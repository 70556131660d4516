#pragma once

#include <vector>

#include "ui/frame/menu/radial/LongPressButton.h"
#include "ui/layouts/RadialLayoutGroup.h"

namespace zorna {

class GameScenePanelControl;
class RadialButtons;
class RadialPopUpButton;
class SignalBus;
enum class PanelEnum : std::int32_t;

/// A button of the radial bar. It leads to one screen, or fans out those that belong together: by a tap, or by holding
/// it, sliding to one of them and letting go.
class RadialFooterButton : public LongPressButton {
    Q_OBJECT
    QML_NAMED_ELEMENT(RadialFooterButtonBase)
    /// The layout that holds the entries.
    Q_PROPERTY(zorna::RadialLayoutGroup* radialLayout MEMBER m_radialLayout)
    /// The sign of the screen that was chosen last, while one of them is open; otherwise the button has its own.
    Q_PROPERTY(QString openPanelSprite READ OpenPanelSprite NOTIFY Changed)
    /// Whether one of the button's screens is in sight; then the button is locked.
    Q_PROPERTY(bool current MEMBER m_isCurrent NOTIFY Changed)
    Q_PROPERTY(bool open READ IsRadialOpen NOTIFY Changed)
    /// Another button has fanned out its entries.
    Q_PROPERTY(bool darkened MEMBER m_isDarkened NOTIFY Changed)

public:
    std::vector<PanelEnum> PanelEnums() const;
    void OpenRadialMenu();
    void CloseRadialMenu();
    bool IsRadialOpen() const { return m_isOpen; }

    // What a finger does with the entries
    void OnSlide(const QPointF& place) override;
    void OnButtonReleased(const QPointF& place) override;
    void Choose(const RadialPopUpButton& entry);

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnButtonClicked() override;
    void OnRefused() override;
    void OnLongPress() override;
    void OnNonInteractableLongPress() override;

private:
    std::vector<RadialPopUpButton*> ActiveEntries() const;
    QString OpenPanelSprite() const { return m_isCurrent ? m_openPanelSprite : QString(); }
    /// Opens the menu, or the screen at once if the button has only one.
    void OpenMenuOr(PanelEnum target);
    void SetCurrent(bool isCurrent);
    void SetDarkened(bool isDarkened);

    Service<SignalBus> m_signalBus{this};
    Service<GameScenePanelControl> m_panelControl{this};
    RadialButtons* m_radialButtonsRoot = nullptr;
    RadialLayoutGroup* m_radialLayout = nullptr;
    std::vector<RadialPopUpButton*> m_radialButtons;
    QString m_openPanelSprite;
    bool m_isOpen = false;
    bool m_isCurrent = false;
    bool m_isDarkened = false;
};

}  // namespace zorna
