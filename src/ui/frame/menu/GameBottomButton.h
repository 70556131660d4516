#pragma once

#include "ui/frame/menu/ScreenLink.h"
#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {

class GameScenePanelControl;

/// An entry of the menu in a line. It is locked while its screen is in sight.
class GameBottomButton : public ButtonSimple {
    Q_OBJECT
    QML_NAMED_ELEMENT(GameBottomButtonBase)
    Q_PROPERTY(zorna::ScreenLink* screen MEMBER m_screen)

public:
    using ButtonSimple::ButtonSimple;
    void InjectDependencies(const GameScenePanelControl& panelControl) { m_panelControl = &panelControl; }

protected:
    void OnCreated() override;

private:
    const GameScenePanelControl* m_panelControl = nullptr;
    ScreenLink* m_screen = nullptr;
    Lifetime m_lifetime;
};

}  // namespace zorna
