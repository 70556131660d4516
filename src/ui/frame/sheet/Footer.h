#pragma once

#include <QPointF>

#include "core/streams/ReactiveProperty.h"
#include "ui/frame/sheet/ContainerState.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"
#include "ui/scrolling/ExtendedScrollRect.h"
#include "ui/scrolling/gestures/FlingRecognizer.h"

namespace zorna {

class IUiSettings;
class StaticSettingsModel;

/// The sheet at the bottom of the game scene. It is dragged or flung between closed, half and open, and comes to rest
/// in one of them however it was let go. It carries the main menu in the form that the player likes.
class Footer : public Component, public IBackTargetOverrideable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::ExtendedScrollRect* scrollRect MEMBER m_scrollRect)
    Q_PROPERTY(QQuickItem* linearMenu MEMBER m_linearMenu)
    Q_PROPERTY(QQuickItem* radialMenu MEMBER m_radialMenu)
    /// How many seconds the sheet takes to its place; 0 puts it there at once.
    Q_PROPERTY(double glideTime MEMBER m_glideTime)
    /// The places where the sheet may rest, as places of its scroll view.
    Q_PROPERTY(QList<QPointF> snaps READ Snaps WRITE SetSnaps)

public:
    /// The state of the sheet. Anybody may set it; the sheet then glides there.
    ReactiveProperty<ContainerState> State;
    /// Tells where a drag is heading, each time that this changes.
    Observable<ContainerState> StateChanging() const { return m_stateChanging; }
    /// Tells the state at the end of each drag.
    Observable<ContainerState> StateChanged() const { return m_stateChanged; }
    /// Where the sheet is on its way, as a place of its scroll view: 1 is closed, 0 all the way open.
    const ReactiveProperty<double>& Position() const { return m_position; }

    const QList<QPointF>& Snaps() const { return m_snaps; }
    void SetSnaps(const QList<QPointF>& snaps) { m_snaps = snaps; }
    /// Whether the sheet can rest half open; a low window has no room for that.
    bool RestsHalfOpen() const { return NearestSnap(PositionOf(ContainerState::Half)[1]) == ContainerState::Half; }

    bool CanNavigateBack() const override { return State.Value() == ContainerState::Closed; }
    void OnNavigateBack() override { State = ContainerState::Closed; }
    bool TakesBackStep() const override { return false; }

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void ShowLifeformButtons(bool isEnabled);
    void Place();
    void GlideTo(ContainerState state);
    void OnDragStarted();
    void OnDragging(double way);
    void OnDragEnded();
    /// Called when a finger lets go. One that has only stopped the sheet on its way lets it go on.
    void OnReleased();
    /// Called when the sheet has moved, as a wheel leaves it anywhere.
    void OnMoved();
    void Settle();
    /// The state to which the sheet goes if it is let go as it is now.
    ContainerState RestingState();
    /// The next state in a direction at which the sheet may rest.
    ContainerState NextSnap(bool isUpwards) const;
    ContainerState NearestSnap(double place) const;

    Service<const StaticSettingsModel> m_staticSettingsModel{this};
    Service<IUiSettings> m_uiSettings{this};
    ExtendedScrollRect* m_scrollRect = nullptr;
    QQuickItem* m_linearMenu = nullptr;
    QQuickItem* m_radialMenu = nullptr;
    double m_glideTime = 0.24;
    QList<QPointF> m_snaps;
    Subject<ContainerState> m_stateChanging;
    Subject<ContainerState> m_stateChanged;
    ReactiveProperty<double> m_position{1.0};
    FlingRecognizer m_gesture;
    double m_way = 0;
    std::optional<bool> m_isUpwards;
    bool m_isDragging = false;
    Subscription m_settling;
    Lifetime m_lifetime;
};

}  // namespace zorna
