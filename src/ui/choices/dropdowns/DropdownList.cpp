#include "ui/choices/dropdowns/DropdownList.h"

#include <QQuickWindow>

#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

constexpr qreal kDistance = 4;
constexpr qreal kMargin = 16;

}  // namespace

QRectF DropdownList::PlaceAt(const QRectF& field, const QSizeF& window, const QSizeF& wished) {
    const qreal below = window.height() - kMargin - field.bottom() - kDistance;
    const qreal above = field.top() - kDistance - kMargin;
    const bool isBelow = wished.height() <= below || below >= above;
    const qreal height = std::min(wished.height(), isBelow ? below : above);
    const qreal width = std::max(field.width(), std::min(wished.width(), window.width() - 2 * kMargin));
    // The list hangs from the side of the field where there is room.
    const qreal left = field.left() + width <= window.width() - kMargin ? field.left() : field.right() - width;
    return {std::clamp(left, 0.0, std::max(0.0, window.width() - width)),
        isBelow ? field.bottom() + kDistance : field.top() - kDistance - height, width, height};
}

void DropdownList::OnCreated() {
    const auto show = [this] { ScrollRectExtensions::FocusOnRow(*m_scrollRect, m_dropdown->Marked()); };
    connect(m_dropdown, &LocalizedDropdown::MarkedChanged, this, show);
    show();
    // The list follows its field in every frame: the field moves when the keyboard goes or the screen is turned.
    connect(window(), &QQuickWindow::frameSwapped, this, [this] {
        if (IsEnabledInHierarchy()) {
            FollowField();
        }
    });
}

void DropdownList::OnEnabled() {
    m_behind.Below(*this);
    m_readOut.Begin(*m_scrollRect);
}

void DropdownList::OnDisabled() {
    const bool isLedBack = m_readOut.End();
    m_behind.End();
    if (isLedBack) {
        Foothold::GoBack();
    }
}

void DropdownList::SetDropdown(LocalizedDropdown* dropdown) {
    m_dropdown = dropdown;
    FollowField();
    emit DropdownChanged();
}

void DropdownList::FollowField() {
    const QRectF field = m_dropdown->mapRectToScene(m_dropdown->boundingRect());
    if (std::exchange(m_field, field) != field) {
        emit FieldMoved();
    }
}

}  // namespace zorna

#include "moc_DropdownList.cpp"
