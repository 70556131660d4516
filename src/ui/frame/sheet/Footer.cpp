#include "ui/frame/sheet/Footer.h"

#include "account/models/IUiSettings.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "ui/frame/menu/GameBottomButton.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/scrolling/SnapMotion.h"

namespace zorna {
namespace {

/// A sheet that is still moving goes to the place nearest to where it would be after this time, in seconds.
constexpr double kLookAhead = 0.15;
/// A wheel that has not turned for so long has come to its end.
constexpr Milliseconds kWheelPause{120};

}  // namespace

void Footer::OnCreated() {
    m_staticSettingsModel->IsLifeformEnabled()
        .Subscribe([this](bool isEnabled) { ShowLifeformButtons(isEnabled); })
        .AddTo(m_lifetime);
    if (m_scrollRect == nullptr) {
        return;
    }
    connect(m_scrollRect->Content(), &QQuickItem::heightChanged, this, &Footer::Place);
    connect(m_scrollRect, &QQuickItem::heightChanged, this, &Footer::Place);
    connect(m_scrollRect, &BoundedScrollRect::ValueChanged, this, &Footer::OnMoved);
    connect(m_scrollRect, &BoundedScrollRect::Released, this, &Footer::OnReleased);
    State.Subscribe([this](ContainerState state) { GlideTo(state); }).AddTo(m_lifetime);
    m_scrollRect->OnDragStarted().Subscribe([this](Unit) { OnDragStarted(); }).AddTo(m_lifetime);
    m_scrollRect->OnDragging().Subscribe([this](const QPointF& way) { OnDragging(way.y()); }).AddTo(m_lifetime);
    m_scrollRect->OnDragEnded().Subscribe([this](Unit) { OnDragEnded(); }).AddTo(m_lifetime);
}

void Footer::OnEnabled() {
    Place();
    m_uiSettings->ShowLinearMenu()
        .Subscribe([this](bool isLinear) {
            for (const auto& [menu, isShown] : {std::pair(m_linearMenu, isLinear), {m_radialMenu, !isLinear}}) {
                if (menu != nullptr) {
                    menu->setVisible(isShown);
                }
            }
        })
        .WhileEnabled(this);
}

/// Shows or hides the buttons for lifeforms, also those in the menu that is not in sight.
void Footer::ShowLifeformButtons(bool isEnabled) {
    for (GameBottomButton* button : TransformExtensions::GetComponentsInRealChildren<GameBottomButton>(*this, true)) {
        const ButtonType type = button->ButtonTypeId();
        if (type == ButtonType::MENU_LIFEFORMS || type == ButtonType::MENU_LF_RESEARCH) {
            button->setVisible(isEnabled);
        }
    }
}

void Footer::Place() {
    if (m_scrollRect != nullptr && !m_scrollRect->IsGliding()) {
        m_scrollRect->SetNormalizedPosition(PositionOf(State.Value())[1], 1);
    }
}

void Footer::GlideTo(ContainerState state) {
    m_settling.Dispose();
    if (IsEnabledInHierarchy() && m_glideTime > 0) {
        m_scrollRect->GlideTo(PositionOf(state)[1], 1, m_glideTime);
    } else {
        // The sheet goes to its place at once, also when it is still on its way elsewhere.
        m_scrollRect->StopMovement();
        Place();
    }
}

void Footer::OnDragStarted() {
    m_isDragging = true;
    m_isUpwards.reset();
    m_way = 0;
    m_gesture.BeginDrag(0, {});
}

void Footer::OnDragging(double way) {
    const double step = way - std::exchange(m_way, way);
    if (step == 0 || m_isUpwards == (step < 0)) {
        return;
    }
    m_isUpwards = step < 0;
    if (const ContainerState target = StepFrom(State.Value(), *m_isUpwards); target != State.Value()) {
        m_stateChanging.OnNext(target);
    }
}

void Footer::OnDragEnded() {
    m_isDragging = false;
    const ContainerState target = RestingState();
    m_scrollRect->StopMovement();
    // Followers are told even if the state is the same, as the sheet has left its place and has to go back.
    State.SetValueAndNotify(target);
    m_stateChanged.OnNext(target);
}

void Footer::OnReleased() {
    const bool isWheeled = !m_settling.IsDisposed();
    if (!isWheeled && StateAt({0, m_scrollRect->GetNormalizedPosition().y()}) != State.Value()) {
        GlideTo(State.Value());
    }
}

void Footer::OnMoved() {
    m_position = m_scrollRect->GetNormalizedPosition().y();
    m_settling.Dispose();
    if (!m_isDragging && !m_scrollRect->IsGliding()) {
        m_settling = Timer(kWheelPause).Subscribe([this](std::int64_t) { Settle(); });
    }
}

void Footer::Settle() {
    const double place = m_scrollRect->GetNormalizedPosition().y();
    const auto reached = StateAt({0, place});
    if (!reached) {
        State.SetValueAndNotify(NextSnap(place < PositionOf(State.Value())[1]));
    } else if (m_scrollRect->HandleSize().height() < 1) {
        // One turn of the wheel can take the sheet all the way. In a window without room to move there is only one
        // place, which says nothing.
        State = *reached;
    }
}

ContainerState Footer::RestingState() {
    if (!m_gesture.EndDrag(0, {0, m_way}).empty()) {
        return NextSnap(m_way < 0);
    }
    const double hidden = m_scrollRect->Content()->height() - m_scrollRect->height();
    const double ahead = hidden > 0 ? m_scrollRect->Velocity().y() * kLookAhead / hidden : 0;
    return NearestSnap(m_scrollRect->GetNormalizedPosition().y() + ahead);
}

ContainerState Footer::NextSnap(bool isUpwards) const {
    const ContainerState next = StepFrom(State.Value(), isUpwards);
    const bool canRest = NearestSnap(PositionOf(next)[1]) == next;
    return canRest ? next : StepFrom(next, isUpwards);
}

ContainerState Footer::NearestSnap(double place) const {
    std::vector<AxisPair> snaps;
    for (const QPointF& snap : m_snaps) {
        snaps.push_back({snap.x(), snap.y()});
    }
    return snaps.empty() ? State.Value() : StateAt(GetNearestSnap({0, place}, snaps)).value_or(State.Value());
}

}  // namespace zorna

#include "moc_Footer.cpp"
