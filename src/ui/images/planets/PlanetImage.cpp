#include "ui/images/planets/PlanetImage.h"

namespace zorna {
namespace {

/// Drawn at once on any phone. One that fills its screen takes seconds.
constexpr QSize kRough(256, 256);
constexpr int kLarge = 3 * kRough.width();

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
    if (!m_look.isEmpty()) {
        source.setUrl("image://planets");
        source.setPath('/' + m_look);
    }
    return source;
}

QSize PlanetImage::RoughPixelsFor(QSize pixels) const { return pixels.width() < kLarge ? QSize() : kRough; }

}  // namespace zorna

#include "moc_PlanetImage.cpp"
