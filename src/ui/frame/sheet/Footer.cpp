#include "ui/frame/sheet/Footer.h"

#include "core/time/Clock.h"
#include "ui/scrolling/SnapMotion.h"

namespace zorna {
namespace {

/// Seconds.
constexpr double kGlideTime = 0.22;
/// A fling is short, but no twitch and no throw across the screen.
constexpr std::int64_t kFlingTime = 150;
constexpr double kShortestFling = 100;
constexpr double kLongestFling = 400;
/// A sheet that is still moving goes to the place nearest to where it would be after this time, in seconds.
constexpr double kLookAhead = 0.15;

std::int64_t Now() { return Clock::Current().UtcNow().time_since_epoch().count(); }

}  // namespace

void Footer::OnCreated() {
    if (m_scrollRect == nullptr) {
        return;
    }
    connect(m_scrollRect->Content(), &QQuickItem::heightChanged, this, &Footer::Place);
    connect(m_scrollRect, &QQuickItem::heightChanged, this, &Footer::Place);
    State.Subscribe([this](ContainerState state) { GlideTo(state); }).AddTo(m_lifetime);
    m_scrollRect->OnDragStarted().Subscribe([this](Unit) { OnDragStarted(); }).AddTo(m_lifetime);
    m_scrollRect->OnDragging().Subscribe([this](const QPointF& way) { OnDragging(way.y()); }).AddTo(m_lifetime);
    m_scrollRect->OnDragEnded().Subscribe([this](Unit) { OnDragEnded(); }).AddTo(m_lifetime);
}

void Footer::Place() {
    if (m_scrollRect != nullptr && !m_scrollRect->IsGliding()) {
        m_scrollRect->SetNormalizedPosition(PositionOf(State.Value())[1], 1);
    }
}

void Footer::GlideTo(ContainerState state) {
    if (IsEnabledInHierarchy()) {
        m_scrollRect->GlideTo(PositionOf(state)[1], 1, kGlideTime);
    } else {
        Place();
    }
}

void Footer::OnDragStarted() {
    m_isUpwards.reset();
    m_dragStart = Now();
    m_way = 0;
}

void Footer::OnDragging(double way) {
    const bool isUpwards = way < m_way;
    m_way = way;
    if (m_isUpwards == isUpwards) {
        return;
    }
    m_isUpwards = isUpwards;
    if (const ContainerState target = Next(State.Value(), isUpwards); target != State.Value()) {
        m_stateChanging.OnNext(target);
    }
}

void Footer::OnDragEnded() {
    const ContainerState target = RestingState();
    m_scrollRect->StopMovement();
    // Also when it is the same: the sheet has left its place.
    State.SetValueAndNotify(target);
    m_stateChanged.OnNext(target);
}

ContainerState Footer::RestingState() const {
    const double length = std::abs(m_way);
    if (Now() - m_dragStart <= kFlingTime && length >= kShortestFling && length <= kLongestFling) {
        return Next(State.Value(), m_way < 0);
    }
    const double hidden = m_scrollRect->Content()->height() - m_scrollRect->height();
    const double ahead = hidden > 0 ? m_scrollRect->Velocity().y() * kLookAhead / hidden : 0;
    std::vector<AxisPair> snaps;
    for (const QPointF& snap : m_snaps) {
        snaps.push_back({snap.x(), snap.y()});
    }
    const AxisPair place{0, m_scrollRect->GetNormalizedPosition().y() + ahead};
    return snaps.empty() ? State.Value() : StateAt(GetNearestSnap(place, snaps)).value_or(State.Value());
}

}  // namespace zorna

#include "moc_Footer.cpp"
