#include "ui/layouts/RadialLayoutGroup.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace zorna {

void RadialLayoutGroup::Arrange() {
    QList<QQuickItem*> children = childItems();
    // A repeater stands among the children, but is nothing to see.
    children.removeIf([](const QQuickItem* child) { return !child->isVisible() || child->inherits("QQuickRepeater"); });
    if (m_reverseArrangement) {
        std::ranges::reverse(children);
    }
    const bool isAlone = children.size() == 1;
    const double step = isAlone ? 0 : 2 * m_fanOutAngle / static_cast<double>(children.size() - 1);
    double angle = isAlone ? m_startAngle : m_startAngle - m_fanOutAngle;
    for (QQuickItem* child : children) {
        const double radians = angle * std::numbers::pi / 180;
        const QPointF middle(width() / 2 + std::cos(radians) * m_radius, height() / 2 - std::sin(radians) * m_radius);
        child->setPosition(middle - QPointF(child->width(), child->height()) / 2);
        angle += step;
    }
}

void RadialLayoutGroup::itemChange(ItemChange change, const ItemChangeData& data) {
    Component::itemChange(change, data);
    if (change == ItemChildAddedChange) {
        for (const auto changed :
            {&QQuickItem::visibleChanged, &QQuickItem::widthChanged, &QQuickItem::heightChanged}) {
            connect(data.item, changed, this, [this] { polish(); });
        }
        polish();
    } else if (change == ItemChildRemovedChange) {
        disconnect(data.item, nullptr, this, nullptr);
        polish();
    }
}

void RadialLayoutGroup::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    Component::geometryChange(newGeometry, oldGeometry);
    polish();
}

}  // namespace zorna

#include "moc_RadialLayoutGroup.cpp"
