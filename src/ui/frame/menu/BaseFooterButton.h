#pragma once

#include "ui/frame/menu/ScreenLink.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class GameScenePanelControl;

/// Leads to a screen of the footer sheet. Once the screen is there, the button raises and lowers the sheet.
class BaseFooterButton : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(BaseFooterButtonBase)
    Q_PROPERTY(zorna::ScreenLink* screen MEMBER m_screen)
    /// Whether the screen is in sight.
    Q_PROPERTY(bool current MEMBER m_isCurrent NOTIFY CurrentChanged)

signals:
    void CurrentChanged();

protected:
    void OnEnabled() override;
    void OnButtonClicked() override;
    void OnRefused() override;

private:
    Service<GameScenePanelControl> m_panelControl{this};
    ScreenLink* m_screen = nullptr;
    bool m_isCurrent = false;
};

}  // namespace zorna
