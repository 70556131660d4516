#include "ui/kit/progress/Arc.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "ui/kit/effects/Rings.h"

namespace zorna {
namespace {

/// Over that many points the edge fades out, so that it is smooth.
constexpr double kEdge = 0.7;
constexpr int kStepsOfCircle = 96;
constexpr int kRings = 4;

}  // namespace

Arc::Arc(QQuickItem* parent)
    : QQuickItem(parent) {
    setFlag(ItemHasContents);
    connect(this, &Arc::Changed, this, &QQuickItem::update);
}

void Arc::geometryChange(const QRectF& now, const QRectF& before) {
    QQuickItem::geometryChange(now, before);
    update();
}

QSGNode* Arc::updatePaintNode(QSGNode* old, UpdatePaintNodeData* /*data*/) {
    const double value = std::clamp(m_value, 0.0, 1.0);
    if (value <= 0 || width() <= 0) {
        delete old;
        return nullptr;
    }
    const double outer = std::min(width(), height()) / 2;
    const std::array<double, kRings> radii{outer, outer - kEdge, outer - m_line + kEdge, outer - m_line};
    const int steps = std::max(1, static_cast<int>(std::ceil(value * kStepsOfCircle)));
    const auto at = [&](int ring, int step) -> Rings::Point {
        const double angle = 2 * std::numbers::pi * value * step / steps;
        return {width() / 2 + radii[ring] * std::sin(angle), height() / 2 - radii[ring] * std::cos(angle),
            ring == 0 || ring == kRings - 1 ? 0.0 : 1.0};
    };
    return DrawRings(old, {kRings, steps, m_color, at});
}

}  // namespace zorna

#include "moc_Arc.cpp"
