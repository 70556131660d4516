#pragma once

#include <utility>

#include "core/results/Localizable.h"
#include "core/streams/Subject.h"
#include "core/time/Clock.h"
#include "ui/kit/components/Component.h"

namespace zorna {

/// Whatever can be pressed: with a finger, a mouse, the space bar or the return key, or by a screen reader. Its look
/// shows the states, gives it an accessible name and calls nothing. However small it looks, a finger can hit it, unless
/// that is on the button beside it. While it is off, a press tells why. A tap counts by the `TapRule`.
///
/// What it has begun keeps it busy: no press counts until that has ended, whatever turns it off or on meanwhile.
class Pressable : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool interactable READ IsInteractable WRITE SetInteractable NOTIFY InteractableChanged)
    Q_PROPERTY(bool busy READ IsBusy WRITE ShowBusy NOTIFY BusyChanged)
    Q_PROPERTY(bool pressed READ IsPressed NOTIFY PressedChanged)
    Q_PROPERTY(bool hovered READ IsHovered NOTIFY HoveredChanged)
    /// The key of the accessible name, for buttons that show no text, and the name itself.
    Q_PROPERTY(QString nameKey READ NameKey WRITE SetNameKey NOTIFY NameChanged)
    Q_PROPERTY(QString name READ Name NOTIFY NameChanged)
    /// The key of the reason why the button is off, in a few words. Without one it waits for something; an empty one
    /// tells nothing.
    Q_PROPERTY(QString reasonKey READ ReasonKey WRITE SetReasonKey NOTIFY ReasonChanged)
    /// Names what a press does, for a button that does different things at different times. When it changes, the player
    /// has to see that before he can press.
    Q_PROPERTY(QString job READ Job WRITE SetJob NOTIFY JobChanged)

public:
    explicit Pressable(QQuickItem* parent = nullptr);

    /// Whether a press does what it is for.
    bool IsInteractable() const { return m_isOn && !m_isBusy; }
    /// Turns the button on or off. While it is busy, this is how it will be afterwards.
    virtual void SetInteractable(bool isInteractable) { Change(isInteractable, m_isBusy); }
    /// These two are for `BusyUntil`
    void SetBusy() { ShowBusy(true); }
    void ResetButton() { ShowBusy(false); }
    bool IsBusy() const { return m_isBusy; }
    void SetReason(Localizable reason);
    void SetJob(const QString& job);
    bool IsPressed() const { return m_isPressed && IsInteractable(); }
    bool IsHovered() const { return m_isHovered; }

    Observable<Unit> OnClickAsObservable() const { return m_clicks; }
    /// Presses the button as the player does; nothing happens while it is hidden or not interactable.
    Q_INVOKABLE void Click();

    void Show() { ToggleVisibility(true); }
    void Hide() { ToggleVisibility(false); }
    void ToggleVisibility(bool isActive) { setVisible(isActive); }

    bool contains(const QPointF& point) const override;

signals:
    void InteractableChanged();
    void BusyChanged();
    void PressedChanged();
    void HoveredChanged();
    void NameChanged();
    void ReasonChanged();
    void JobChanged();
    /// The button was pressed. For looks, whose handlers find no signal with a capital: `onClicked: menu.Open()`.
    void clicked();  // NOLINT(readability-identifier-naming)

protected:
    virtual void OnButtonClicked() {}
    /// Called for a press while the button is not interactable. Tells the reason.
    virtual void OnRefused();
    /// Whether the press under way is for this button as it is now.
    bool IsMeant() const { return m_isMeant; }

    void classBegin() override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    bool event(QEvent* event) override;
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    /// The second of two quick taps is a press as well.
    void mouseDoubleClickEvent(QMouseEvent* event) override { mousePressEvent(event); }
    void mouseUngrabEvent() override { SetPressed(false); }
    void keyPressEvent(QKeyEvent* event) override;
    void hoverEnterEvent(QHoverEvent*) override { SetHovered(true); }
    void hoverLeaveEvent(QHoverEvent*) override { SetHovered(false); }

private:
    QString NameKey() const { return m_nameKey; }
    void SetNameKey(const QString& key);
    QString Name() const;
    QString ReasonKey() const { return QString::fromStdString(m_reason.Key); }
    void SetReasonKey(const QString& key) { SetReason(Localizable(key.toStdString())); }
    QString Job() const { return m_job; }
    void ShowBusy(bool isBusy) { Change(m_isOn, isBusy); }
    void Change(bool isOn, bool isBusy);
    QRectF Reach() const;
    bool IsOnNeighbour(const QPointF& point) const;
    void LetSee();
    void Press();
    void PressUnseen();
    void SetPressed(bool isPressed);
    void SetHovered(bool isHovered);

    Subject<Unit> m_clicks;
    QString m_nameKey;
    Subscription m_language;
    Localizable m_reason;
    QString m_job;
    /// The job has changed while the button was busy, which hides what it says.
    bool m_isJobHidden = false;
    /// Since when the button has been at its place with the same job.
    TimePoint m_since;
    bool m_isMeant = true;
    bool m_isOn = true;
    bool m_isBusy = false;
    bool m_isPressed = false;
    bool m_isHovered = false;
};

}  // namespace zorna
