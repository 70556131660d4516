#include "ui/scrolling/RefreshableScrollRect.h"

namespace zorna {
namespace {

/// The seconds in which a list that reloads by itself moves down, to make room for the sign of the reload.
constexpr double kParking = 0.2;

}  // namespace

QRectF RefreshableScrollRect::GetBounds() const {
    QRectF bounds = BoundedScrollRect::GetBounds();
    if (m_isRefreshing) {
        bounds.setTop(bounds.top() - m_pullDistance);
    }
    return bounds;
}

double RefreshableScrollRect::Pull() const {
    const double pulled = Motion().Position()[1] + BoundedScrollRect::GetBounds().top();
    return m_pullDistance > 0 ? std::max(0.0, pulled / m_pullDistance) : 0;
}

void RefreshableScrollRect::OnEndDrag() {
    const bool isFarEnough = Pull() >= 1;
    BoundedScrollRect::OnEndDrag();
    if (isFarEnough) {
        StartRefreshing(true);
    }
}

void RefreshableScrollRect::StartRefreshing(bool shouldInvokeRefreshableAction) {
    if (m_isRefreshing) {
        return;
    }
    Motion().EndDrag();
    SetRefreshing(true);
    GlideTo({GetNormalizedPosition().x(), 1}, kParking, Easing::OutCubic);
    if (shouldInvokeRefreshableAction) {
        m_refreshes.OnNext({});
    }
}

void RefreshableScrollRect::EndRefreshing() {
    if (m_isRefreshing) {
        // The list goes back to its start by itself; a player who is further down stays there.
        if (IsGliding()) {
            StopMovement();
        }
        SetRefreshing(false);
    }
}

void RefreshableScrollRect::OnDisabled() {
    BoundedScrollRect::OnDisabled();
    if (m_isRefreshing) {
        const bool isAtStart = Pull() > 0;
        SetRefreshing(false);
        if (isAtStart) {
            SetNormalizedPosition(1, 1);
        }
    }
}

void RefreshableScrollRect::SetRefreshing(bool isRefreshing) {
    m_isRefreshing = isRefreshing;
    UpdateBounds();
    Wake();
    emit RefreshingChanged();
}

}  // namespace zorna

#include "moc_RefreshableScrollRect.cpp"
