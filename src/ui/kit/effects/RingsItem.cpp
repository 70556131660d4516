#include "ui/kit/effects/RingsItem.h"

#include <QSGGeometryNode>
#include <QSGVertexColorMaterial>
#include <cmath>

namespace zorna {
namespace {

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

void SetPoint(QSGGeometry::ColoredPoint2D& point, double x, double y, const QColor& color, double opacity) {
    // The graphics want colours that are multiplied by how opaque they are.
    const auto part = [opacity](double channel) { return static_cast<uchar>(std::lround(255 * channel * opacity)); };
    point.set(static_cast<float>(x), static_cast<float>(y), part(color.redF()), part(color.greenF()),
        part(color.blueF()), part(1));
}

}  // namespace

RingsItem::RingsItem(QQuickItem* parent)
    : QQuickItem(parent) {
    setFlag(ItemHasContents);
    connect(this, &RingsItem::Changed, this, &QQuickItem::update);
}

void RingsItem::geometryChange(const QRectF& now, const QRectF& before) {
    QQuickItem::geometryChange(now, before);
    if (now.size() != before.size()) {
        update();
    }
}

QSGNode* RingsItem::updatePaintNode(QSGNode* old, UpdatePaintNodeData* /*data*/) {
    const Rings rings = Shape();
    if (rings.Steps == 0) {
        delete old;
        return nullptr;
    }
    auto* node = old != nullptr ? static_cast<QSGGeometryNode*>(old) : MakeNode();
    QSGGeometry& geometry = *node->geometry();
    geometry.allocate((rings.Steps + 1) * rings.Count, rings.Steps * (rings.Count - 1) * 6);
    auto* point = geometry.vertexDataAsColoredPoint2D();
    for (int step = 0; step <= rings.Steps; ++step) {
        for (int ring = 0; ring < rings.Count; ++ring) {
            const Point at = rings.At(ring, step);
            SetPoint(*point++, at.X, at.Y, m_color, at.Opacity * m_color.alphaF());
        }
    }
    auto* index = geometry.indexDataAsUShort();
    for (int step = 0; step < rings.Steps; ++step) {
        for (int ring = 0; ring < rings.Count - 1; ++ring) {
            const int first = step * rings.Count + ring;
            const int next = first + rings.Count;
            for (const int corner : {first, first + 1, next, first + 1, next, next + 1}) {
                *index++ = static_cast<quint16>(corner);
            }
        }
    }
    node->markDirty(QSGNode::DirtyGeometry);
    return node;
}

}  // namespace zorna

#include "moc_RingsItem.cpp"
