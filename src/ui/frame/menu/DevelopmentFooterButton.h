#pragma once

#include "ui/frame/menu/IPanelButton.h"
#include "ui/frame/menu/ScreenLink.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class GameScenePanelControl;

/// Leads to one of the screens above the footer sheet, and home from there.
class DevelopmentFooterButton : public Pressable, public IPanelButton {
    Q_OBJECT
    QML_NAMED_ELEMENT(DevelopmentFooterButtonBase)
    Q_PROPERTY(zorna::ScreenLink* screen MEMBER m_screen)

public:
    PanelEnum Type() const override { return m_screen->Panel(); }
    void SetActive(bool isActive) override { setVisible(isActive); }

protected:
    void OnEnabled() override;
    void OnButtonClicked() override;
    void OnRefused() override;

private:
    Service<GameScenePanelControl> m_panelControl{this};
    ScreenLink* m_screen = nullptr;
};

}  // namespace zorna
