#include "ui/scrolling/ScrollToTopButton.h"

namespace zorna {
namespace {

constexpr double kNearTheTop = 0.9;

}  // namespace

void ScrollToTopButton::OnEnabled() {
    Pressable::OnEnabled();
    Toggle(ShouldBeShown(m_scrollRect->GetNormalizedPosition()));
    m_scrollRect->OnValueChanged()
        .Subscribe([this](const QPointF& position) { Toggle(ShouldBeShown(position)); })
        .WhileEnabled(this);
}

bool ScrollToTopButton::ShouldBeShown(const QPointF& normalizedPosition) const {
    return normalizedPosition.y() < kNearTheTop && m_scrollRect->GetBounds().height() > m_scrollRect->height();
}

void ScrollToTopButton::Toggle(bool isShown) {
    if (std::exchange(m_isShown, isShown) != isShown) {
        emit ShownChanged();
    }
}

}  // namespace zorna

#include "moc_ScrollToTopButton.cpp"
