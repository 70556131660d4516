#include "ui/navigation/toasts/FreePlace.h"

#include <algorithm>

#include "ui/kit/buttons/Pressable.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {
namespace {

constexpr qreal kDistance = 8;

/// The dialog on top, or else the whole scene.
const QQuickItem& InFrontOf(const QQuickItem& overlay) {
    const auto layers = overlay.childItems();
    const auto top = std::find_if(layers.rbegin(), layers.rend(), [](const QQuickItem* layer) {
        return layer->isVisible() && qobject_cast<const ModalWindow*>(layer) != nullptr;
    });
    return top != layers.rend() ? **top : *overlay.parentItem();
}

bool IsInUse(const QQuickItem& item) {
    return item.flags().testFlag(QQuickItem::ItemAcceptsInputMethod) ||
           qobject_cast<const Pressable*>(&item) != nullptr;
}

void Collect(const QQuickItem& parent, const QQuickItem& overlay, const QRectF& sight, std::vector<QRectF>& places) {
    for (const QQuickItem* item : parent.childItems()) {
        if (!item->isVisible()) {
            continue;
        }
        const QRectF place = overlay.mapRectFromItem(item, item->boundingRect());
        // What is larger covers the screen, so that a press beside something closes it.
        if (IsInUse(*item) && place.height() < overlay.height() / 2 && place.intersects(sight)) {
            places.push_back(place & sight);
        }
        Collect(*item, overlay, item->clip() ? sight & place : sight, places);
    }
}

}  // namespace

std::vector<QRectF> PlacesInUse(const QQuickItem& notice) {
    const QQuickItem& overlay = *notice.parentItem();
    std::vector<QRectF> places;
    Collect(InFrontOf(overlay), overlay, overlay.boundingRect(), places);
    return places;
}

std::optional<qreal> FreePlace(const QRectF& notice, const std::vector<QRectF>& inUse) {
    QRectF place = notice;
    while (place.top() >= 0) {
        const QRectF around = place.adjusted(0, -kDistance, 0, kDistance);
        const auto covered =
            std::ranges::find_if(inUse, [&](const QRectF& button) { return button.intersects(around); });
        if (covered == inUse.end()) {
            return place.top();
        }
        place.moveBottom(covered->top() - kDistance);
    }
    return {};
}

}  // namespace zorna
