#pragma once

#include <QVariantAnimation>

#include "core/streams/ReactiveProperty.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

enum class ToggleButtonState { Active, Updating, Inactive };

/// An on/off switch. A press moves its knob, as a finger does that slides it, and tells of the new state when the knob
/// has arrived; until then further presses do nothing. What code sets holds at once, and tells nobody unless it is
/// asked to.
class ToggleButton : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(ToggleButtonBase)
    /// Also while its knob is on its way: screen readers tell the new state with the press.
    Q_PROPERTY(bool goingOn READ IsGoingOn NOTIFY StateChanged)
    /// The place of the knob, from 0, off, to 1, on.
    Q_PROPERTY(qreal knobPosition READ KnobPosition NOTIFY KnobMoved)
    Q_PROPERTY(int moveDuration MEMBER m_moveDuration)

public:
    explicit ToggleButton(QQuickItem* parent = nullptr);

    ToggleButtonState CurrentState() const { return m_currentState; }
    /// Whether the switch is on once its knob has arrived.
    bool IsGoingOn() const { return m_target == ToggleButtonState::Active; }
    Observable<ToggleButtonState> OnStateChange() const { return m_stateChanges; }
    void UpdateState(ToggleButtonState newState, bool notify);
    void UpdateState(bool isActiveState) {
        UpdateState(isActiveState ? ToggleButtonState::Active : ToggleButtonState::Inactive, false);
    }

    /// True exactly while the switch is on. Whoever sets it moves the switch.
    ReactiveProperty<bool> IsActive;

signals:
    void StateChanged();
    void KnobMoved();

protected:
    void OnCreated() override;
    void OnButtonClicked() override;
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;

private:
    qreal KnobPosition() const { return m_move.currentValue().toReal(); }
    void SetState(ToggleButtonState state);
    void MoveToTarget(bool notify);
    void Arrive();

    QVariantAnimation m_move;
    Subject<ToggleButtonState> m_stateChanges;
    Lifetime m_lifetime;
    QPointF m_pressedAt;
    int m_moveDuration = 200;
    ToggleButtonState m_currentState = ToggleButtonState::Inactive;
    ToggleButtonState m_target = ToggleButtonState::Inactive;
    bool m_notifies = false;
};

}  // namespace zorna
