#pragma once

#include "ui/frame/menu/ScreenLink.h"
#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {

class GameScenePanelControl;

/// An entry of the menu in a line. It is lit and locked while the player has its screen before them, and the menu then
/// shows it.
class GameBottomButton : public ButtonSimple {
    Q_OBJECT
    QML_NAMED_ELEMENT(GameBottomButtonBase)
    Q_PROPERTY(zorna::ScreenLink* screen MEMBER m_screen)
    /// Milliseconds that the menu takes to bring it into sight.
    Q_PROPERTY(int glideTime MEMBER m_glideTime)

public:
    using ButtonSimple::ButtonSimple;
    void InjectDependencies(const GameScenePanelControl& panelControl) { m_panelControl = &panelControl; }

    PanelEnum Panel() const { return m_screen->Panel(); }

protected:
    void OnCreated() override;
    void OnEnabled() override { ComeIntoSight(0); }
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    /// Moves the menu if it has to, while the button is lit.
    void ComeIntoSight(int glideTime);

    const GameScenePanelControl* m_panelControl = nullptr;
    ScreenLink* m_screen = nullptr;
    int m_glideTime = 0;
    Lifetime m_lifetime;
};

}  // namespace zorna
