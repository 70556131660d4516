#pragma once

#include "ui/frame/menu/IPanelButton.h"
#include "ui/frame/menu/ScreenLink.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class RadialFooterButton;

/// An entry of a radial menu. The finger that lets go over it chooses it, wherever it came down.
class RadialPopUpButton : public Pressable, public IPanelButton {
    Q_OBJECT
    QML_NAMED_ELEMENT(RadialPopUpButtonBase)
    Q_PROPERTY(zorna::ScreenLink* screen MEMBER m_screen)
    Q_PROPERTY(bool highlighted MEMBER m_isHighlighted NOTIFY HighlightedChanged)

public:
    PanelEnum Type() const override { return m_screen->Panel(); }
    void SetActive(bool isActive) override;
    bool IsActive() const { return m_isActive; }
    QString Sprite() const { return m_screen->property("sprite").toString(); }

    bool IsAt(const QPointF& placeInWindow) const { return isVisible() && contains(mapFromScene(placeInWindow)); }
    void SetHighlighted(bool isHighlighted);

signals:
    void HighlightedChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override { SetHighlighted(false); }
    void OnButtonClicked() override;
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;

private:
    RadialFooterButton* m_button = nullptr;
    ScreenLink* m_screen = nullptr;
    bool m_isActive = true;
    bool m_isHighlighted = false;
};

}  // namespace zorna
