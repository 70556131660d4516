#include "ui/navigation/modals/ButtonRow.h"

#include <algorithm>

namespace zorna {

void ButtonRow::itemChange(ItemChange change, const ItemChangeData& data) {
    QQuickItem::itemChange(change, data);
    if (change == ItemChildAddedChange) {
        for (const auto changed :
            {&QQuickItem::implicitWidthChanged, &QQuickItem::implicitHeightChanged, &QQuickItem::visibleChanged}) {
            connect(data.item, changed, this, &QQuickItem::polish);
        }
        polish();
    }
}

void ButtonRow::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    QQuickItem::geometryChange(newGeometry, oldGeometry);
    if (newGeometry.width() != oldGeometry.width()) {
        polish();
    }
}

void ButtonRow::updatePolish() {
    QList<QQuickItem*> buttons = childItems();
    buttons.removeIf([](const QQuickItem* button) { return !button->isVisible(); });
    if (buttons.isEmpty()) {
        setImplicitHeight(0);
        return;
    }
    if (width() <= 0) {
        return;
    }
    const qreal share = (width() - m_spacing * qreal(buttons.size() - 1)) / qreal(buttons.size());
    const bool fits = std::ranges::all_of(
        buttons, [&](const QQuickItem* button) { return button->implicitWidth() - m_slack <= share; });
    QPointF place;
    for (QQuickItem* button : buttons) {
        button->setPosition(place);
        button->setSize({fits ? share : width(), button->implicitHeight()});
        (fits ? place.rx() : place.ry()) += m_spacing + (fits ? share : button->height());
    }
    setImplicitHeight(fits ? buttons.first()->height() : place.y() - m_spacing);
}

}  // namespace zorna

#include "moc_ButtonRow.cpp"
