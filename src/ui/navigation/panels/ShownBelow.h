#pragma once

#include <QQuickItem>
#include <vector>

namespace zorna {

/// All items of a class that are in sight inside another item, depth first.
template <class T>
std::vector<T*> ShownBelow(const QQuickItem& root) {
    std::vector<T*> found;
    for (QQuickItem* item : root.childItems()) {
        if (!item->isVisible()) {
            continue;
        }
        if (auto* match = dynamic_cast<T*>(item)) {
            found.push_back(match);
        }
        const auto inside = ShownBelow<T>(*item);
        found.insert(found.end(), inside.begin(), inside.end());
    }
    return found;
}

}  // namespace zorna
