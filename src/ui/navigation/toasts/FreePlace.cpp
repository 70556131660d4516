#include "ui/navigation/toasts/FreePlace.h"

#include <algorithm>

#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {
namespace {

constexpr qreal kDistance = 8;

// A button that is covered costs more than all that can be read. Names, prices and times are looked for; a longer text
// can wait.
constexpr int kButton = 1000;
constexpr int kLine = 10;
constexpr int kRunningText = 1;

/// The dialog on top, or else the whole scene.
const QQuickItem& InFrontOf(const QQuickItem& overlay) {
    const auto layers = overlay.childItems();
    const auto top = std::find_if(layers.rbegin(), layers.rend(), [](const QQuickItem* layer) {
        return layer->isVisible() && qobject_cast<const ModalWindow*>(layer) != nullptr;
    });
    return top != layers.rend() ? **top : *overlay.parentItem();
}

bool IsInput(const QQuickItem& item) { return item.flags().testFlag(QQuickItem::ItemAcceptsInputMethod); }

/// The bounds of an input are only what is written there, and its box begins above it.
QRectF AreaOf(const QQuickItem& item) {
    constexpr qreal kAbove = 24;
    return IsInput(item) ? QRectF(0, -kAbove, item.width(), item.height() + kAbove) : item.boundingRect();
}

int WorthOf(const QQuickItem& item) {
    if (IsInput(item)) {
        return kButton;
    }
    if (qobject_cast<const Pressable*>(&item) != nullptr) {
        // The keyboard passes over what is there only for a press beside something.
        return item.activeFocusOnTab() ? kButton : 0;
    }
    const auto* text = qobject_cast<const LocalizedTextField*>(&item);
    return text == nullptr || text->text().isEmpty() ? 0 : text->lineCount() > 1 ? kRunningText : kLine;
}

void Collect(
    const QQuickItem& parent, const QQuickItem& overlay, const QRectF& sight, std::vector<PlaceInUse>& places) {
    for (const QQuickItem* item : parent.childItems()) {
        if (item == &overlay || !item->isVisible() || item->opacity() == 0) {
            continue;
        }
        const QRectF place = overlay.mapRectFromItem(item, AreaOf(*item));
        if (const int worth = WorthOf(*item); worth > 0 && place.intersects(sight)) {
            places.push_back({place & sight, worth});
        }
        Collect(*item, overlay, item->clip() ? sight & place : sight, places);
    }
}

}  // namespace

std::vector<PlaceInUse> PlacesInUse(const QQuickItem& notice) {
    const QQuickItem& overlay = *notice.parentItem();
    std::vector<PlaceInUse> places;
    Collect(InFrontOf(overlay), overlay, overlay.boundingRect(), places);
    return places;
}

int WorthCovered(const QRectF& notice, const std::vector<PlaceInUse>& inUse) {
    const QRectF around = notice.adjusted(0, -kDistance, 0, kDistance);
    int worth = 0;
    for (const PlaceInUse& place : inUse) {
        worth += place.Area.intersects(around) ? place.Worth : 0;
    }
    return worth;
}

QRectF FreePlace(const QRectF& notice, const std::vector<PlaceInUse>& inUse) {
    // The lowest one, or just above something.
    std::vector<qreal> ends{notice.bottom()};
    for (const PlaceInUse& place : inUse) {
        const qreal end = place.Area.top() - kDistance;
        if (end < notice.bottom() && end >= notice.height()) {
            ends.push_back(end);
        }
    }
    std::ranges::sort(ends, std::greater());
    const auto endingAt = [&](qreal end) { return notice.translated(0, end - notice.bottom()); };
    return endingAt(*std::ranges::min_element(ends, {}, [&](qreal end) { return WorthCovered(endingAt(end), inUse); }));
}

}  // namespace zorna
