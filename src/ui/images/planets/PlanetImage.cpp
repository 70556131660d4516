#include "ui/images/planets/PlanetImage.h"

#include "ui/images/planets/PlanetImages.h"

namespace zorna {
namespace {

/// The size of a rough picture, which any phone draws at once. One that fills its screen takes seconds.
constexpr QSize kRough(256, 256);
/// A planet that needs at least so many pixels is drawn in one of the two large sizes: from `kNearlyLargest` on in the
/// larger one.
constexpr int kNearlyLarge = 700;
constexpr int kNearlyLargest = 960;

}  // namespace

void PlanetImage::SetLook(const QString& look) {
    if (m_look != look) {
        m_look = look;
        emit LookChanged();
        Refresh();
    }
}

QUrl PlanetImage::Source() const {
    QUrl source;
    if (!m_look.isEmpty() && isVisible()) {
        source.setUrl("image://planets");
        source.setPath('/' + m_look);
    }
    return source;
}

QSize PlanetImage::PixelsFor(qreal ratio) const {
    const QSize exact = DrawnImage::PixelsFor(ratio);
    const int side = exact.width() < kNearlyLargest ? kLargePlanet : kLargestPlanet;
    return exact.width() < kNearlyLarge ? exact : QSize(side, side);
}

QSize PlanetImage::RoughPixelsFor(QSize pixels) const { return pixels.width() < kLargePlanet ? QSize() : kRough; }

void PlanetImage::itemChange(ItemChange change, const ItemChangeData& data) {
    DrawnImage::itemChange(change, data);
    if (change == ItemVisibleHasChanged && data.boolValue) {
        Refresh();
    }
}

}  // namespace zorna

#include "moc_PlanetImage.cpp"
