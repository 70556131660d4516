#include "ui/kit/effects/CallToActionOverlay.h"

namespace zorna {

void CallToActionOverlay::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    Component::geometryChange(newGeometry, oldGeometry);
    emit Resized();
}

}  // namespace zorna

#include "moc_CallToActionOverlay.cpp"
