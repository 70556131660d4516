#include "ui/kit/progress/Arc.h"

#include <QSGGeometryNode>
#include <QSGVertexColorMaterial>
#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace zorna {
namespace {

/// Over that many points the edge fades out, so that it is smooth.
constexpr double kEdge = 0.7;
constexpr int kStepsOfCircle = 96;
constexpr int kRings = 4;

QSGGeometryNode* MakeNode() {
    auto* node = new QSGGeometryNode;
    auto* geometry =
        new QSGGeometry(QSGGeometry::defaultAttributes_ColoredPoint2D(), 0, 0, QSGGeometry::UnsignedShortType);
    geometry->setDrawingMode(QSGGeometry::DrawTriangles);
    node->setGeometry(geometry);
    node->setFlag(QSGNode::OwnsGeometry);
    node->setMaterial(new QSGVertexColorMaterial);
    node->setFlag(QSGNode::OwnsMaterial);
    return node;
}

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
    auto* node = old != nullptr ? static_cast<QSGGeometryNode*>(old) : MakeNode();
    const int steps = std::max(1, static_cast<int>(std::ceil(value * kStepsOfCircle)));
    QSGGeometry& geometry = *node->geometry();
    geometry.allocate((steps + 1) * kRings, steps * (kRings - 1) * 6);

    const double outer = std::min(width(), height()) / 2;
    const std::array<double, kRings> radii{outer, outer - kEdge, outer - m_line + kEdge, outer - m_line};
    auto* point = geometry.vertexDataAsColoredPoint2D();
    for (int step = 0; step <= steps; ++step) {
        const double angle = 2 * std::numbers::pi * value * step / steps;
        for (int ring = 0; ring < kRings; ++ring, ++point) {
            // Colours go in multiplied by how opaque they are.
            const double opacity = ring == 0 || ring == kRings - 1 ? 0 : m_color.alphaF();
            const auto part = [opacity](double channel) {
                return static_cast<uchar>(std::lround(255 * channel * opacity));
            };
            point->set(static_cast<float>(width() / 2 + radii[ring] * std::sin(angle)),
                static_cast<float>(height() / 2 - radii[ring] * std::cos(angle)), part(m_color.redF()),
                part(m_color.greenF()), part(m_color.blueF()), part(1));
        }
    }
    auto* index = geometry.indexDataAsUShort();
    for (int step = 0; step < steps; ++step) {
        for (int ring = 0; ring < kRings - 1; ++ring) {
            const int first = step * kRings + ring;
            for (const int corner : {first, first + 1, first + kRings, first + 1, first + kRings, first + kRings + 1}) {
                *index++ = static_cast<quint16>(corner);
            }
        }
    }
    node->markDirty(QSGNode::DirtyGeometry);
    return node;
}

}  // namespace zorna

#include "moc_Arc.cpp"
