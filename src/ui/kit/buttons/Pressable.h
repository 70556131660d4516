#pragma once

#include "core/streams/Subject.h"
#include "ui/kit/components/Component.h"

namespace zorna {

/// Whatever can be pressed: with a finger, a mouse, the space bar or the return key, or by a screen reader. Its look
/// shows the states and calls nothing.
class Pressable : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool interactable READ IsInteractable WRITE SetInteractable NOTIFY InteractableChanged)
    Q_PROPERTY(bool pressed READ IsPressed NOTIFY PressedChanged)

public:
    explicit Pressable(QQuickItem* parent = nullptr);

    bool IsInteractable() const { return m_isInteractable; }
    virtual void SetInteractable(bool isInteractable);
    bool IsPressed() const { return m_isPressed; }

    Observable<Unit> OnClickAsObservable() const { return m_clicks; }
    /// As if the player had pressed it; nothing while it is not in sight or not interactable.
    Q_INVOKABLE void Click();

signals:
    void InteractableChanged();
    void PressedChanged();
    void Clicked();

protected:
    virtual void OnButtonClicked() {}

    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseUngrabEvent() override { SetPressed(false); }
    void keyPressEvent(QKeyEvent* event) override;

private:
    void SetPressed(bool isPressed);

    Subject<Unit> m_clicks;
    bool m_isInteractable = true;
    bool m_isPressed = false;
};

}  // namespace zorna
