#include "ui/scrolling/RefreshableUIControl.h"

#include <algorithm>

namespace zorna {

void RefreshableUIControl::OnCreated() {
    m_dragDetector->SetStopAfterFirstInvokation(false);
    m_dragDetector->OnDragVertical().Subscribe([this](double length) { OnDrag(length); }).AddTo(m_lifetime);
    m_dragDetector->OnEndDragVertical().Subscribe([this](double length) { OnEndDrag(length); }).AddTo(m_lifetime);
    // A drag that went sideways in the end reloads nothing.
    m_dragDetector->OnEndDragHorizontal().Subscribe([this](double) { OnEndDrag(0); }).AddTo(m_lifetime);
}

void RefreshableUIControl::OnDrag(double length) {
    if (!m_isRefreshing) {
        Show(length > MinDragThreshold ? std::min(1.0, length / MaxDragThreshold) : 0, false);
    }
}

void RefreshableUIControl::OnEndDrag(double length) {
    if (m_isRefreshing) {
        return;
    }
    const bool isFarEnough = length > MaxDragThreshold;
    Show(isFarEnough ? 1 : 0, isFarEnough);
    if (isFarEnough) {
        m_refreshes.OnNext({});
    }
}

void RefreshableUIControl::Show(double dots, bool isRefreshing) {
    m_dots = dots;
    m_isRefreshing = isRefreshing;
    emit Changed();
}

}  // namespace zorna

#include "moc_RefreshableUIControl.cpp"
