#include "ui/navigation/panels/DragEventStopper.h"

namespace zorna {

DragEventStopper::DragEventStopper(QQuickItem* parent)
    : QQuickItem(parent) {
    setAcceptedMouseButtons(Qt::LeftButton);
    setKeepMouseGrab(true);
    setFiltersChildMouseEvents(true);
}

bool DragEventStopper::childMouseEventFilter(QQuickItem* item, QEvent* event) {
    if (event->type() == QEvent::MouseButtonPress) {
        item->setKeepMouseGrab(true);
    }
    return false;
}

}  // namespace zorna

#include "moc_DragEventStopper.cpp"
