#include "ui/navigation/notices/minigame/Missile.h"

#include <QLineF>

namespace zorna {
namespace {

/// How much faster a missile with a speed of one falls after each second, in points a second.
constexpr double kGravity = 40;

QPointF CentreOf(const QQuickItem& item) { return item.mapToScene({item.width() / 2, item.height() / 2}); }

}  // namespace

void Missile::Fall(double seconds) {
    m_pointsPerSecond += kGravity * m_speed * seconds;
    setPosition({m_place * (parentItem()->width() - width()), y() + m_pointsPerSecond * seconds});
}

bool Missile::Hits(const QQuickItem& planet) const {
    return QLineF(CentreOf(*this), CentreOf(planet)).length() < planet.width() / 2;
}

}  // namespace zorna

#include "moc_Missile.cpp"
