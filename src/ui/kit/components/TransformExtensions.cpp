#include "ui/kit/components/TransformExtensions.h"

#include <algorithm>
#include <ranges>

namespace zorna {

void TransformExtensions::DestroyChildren(QQuickItem& item) {
    std::vector<QQuickItem*> children;
    // Items that make others, such as repeaters, belong to the look and are left out.
    std::ranges::copy_if(item.childItems(), std::back_inserter(children),
        [](const QQuickItem* child) { return !child->inherits("QQuickRepeater"); });
    DestroyAndClear(children);
}

void TransformExtensions::MoveChildren(const QQuickItem& from, QQuickItem& to, bool worldPositionStays) {
    const QList<QQuickItem*> children = from.childItems();
    for (QQuickItem* child : std::views::reverse(children)) {
        const QPointF place = worldPositionStays ? to.mapFromItem(&from, child->position()) : child->position();
        child->setParentItem(&to);
        child->setPosition(place);
    }
}

int TransformExtensions::ActiveChildCount(const QQuickItem& item) {
    return static_cast<int>(std::ranges::count_if(item.childItems(), &QQuickItem::isVisible));
}

}  // namespace zorna
