#pragma once

#include "ui/frame/menu/ScreenLink.h"
#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {

class GameScenePanelControl;

/// An entry of the menu in a line. It is lit while one of its screens is in front of the player, and the menu then
/// brings it into sight; on the screen that it opens it is locked, too. An entry to which the introduction leads comes
/// into sight before that.
class GameBottomButton : public ButtonSimple {
    Q_OBJECT
    QML_NAMED_ELEMENT(GameBottomButtonBase)
    Q_PROPERTY(zorna::ScreenLink* screen MEMBER m_screen)
    /// The names of the screens that the entry can lead to.
    Q_PROPERTY(QStringList panels MEMBER m_panels NOTIFY CurrentChanged)
    Q_PROPERTY(bool current MEMBER m_isCurrent NOTIFY CurrentChanged)
    /// How many milliseconds the menu takes to bring the entry into sight.
    Q_PROPERTY(int glideTime MEMBER m_glideTime)
    /// The introduction leads to this entry.
    Q_PROPERTY(bool called MEMBER m_isCalled WRITE SetCalled)

public:
    PanelEnum Panel() const { return m_screen->Panel(); }

signals:
    void CurrentChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override { ComeIntoSight(0); }
    /// Nothing to say: the screen of the entry is in sight already.
    void OnRefused() override {}
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;
    void updatePolish() override { ComeIntoSight(0); }

private:
    void SetCalled(bool isCalled);
    /// Moves the menu if it has to, while the button is called, or lit and no other is called.
    void ComeIntoSight(int glideTime);
    bool IsToBeSeen() const;

    Service<GameScenePanelControl> m_panelControl{this};
    ScreenLink* m_screen = nullptr;
    QStringList m_panels;
    int m_glideTime = 0;
    bool m_isCurrent = false;
    bool m_isCalled = false;
    Lifetime m_lifetime;
};

}  // namespace zorna
