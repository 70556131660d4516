#include "ui/images/DrawnImage.h"

#include <private/qquickitem_p.h>
#include <private/qsgcontext_p.h>

#include <QQmlEngine>
#include <QQuickWindow>
#include <QSGImageNode>
#include <cmath>

namespace zorna {

DrawnImage::DrawnImage(QQuickItem* parent)
    : QQuickItem(parent) {
    setFlag(ItemHasContents);
}

void DrawnImage::SetSize(qreal size) {
    if (Size() != size) {
        setImplicitSize(size, size);
        emit SizeChanged();
    }
}

QSize DrawnImage::PixelsFor(qreal ratio) const {
    return {static_cast<int>(std::lround(width() * ratio)), static_cast<int>(std::lround(height() * ratio))};
}

void DrawnImage::Refresh() {
    if (!isComponentComplete() || window() == nullptr) {
        return;
    }
    const QSize pixels = PixelsFor(window()->effectiveDevicePixelRatio());
    const QUrl source = Source();
    if (source.isEmpty() || pixels.isEmpty()) {
        m_next.clear(this);
        Show();
        return;
    }
    if (m_next.url() == source && m_next.requestSize() == pixels) {
        return;
    }
    m_next.clear(this);
    m_next.load(qmlEngine(this), source, {}, pixels, QQuickPixmap::Asynchronous | QQuickPixmap::Cache);
    if (m_next.isLoading()) {
        SetWaiting(!HasPicture());
        m_next.connectFinished(this, SLOT(Show()));
    } else {
        Show();
    }
}

void DrawnImage::Show() {
    m_shown.setPixmap(m_next);
    SetWaiting(false);
    update();
}

void DrawnImage::SetWaiting(bool isWaiting) {
    if (m_isWaiting != isWaiting) {
        m_isWaiting = isWaiting;
        emit WaitingChanged();
    }
}

void DrawnImage::componentComplete() {
    QQuickItem::componentComplete();
    Refresh();
}

void DrawnImage::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    QQuickItem::geometryChange(newGeometry, oldGeometry);
    if (newGeometry.size() != oldGeometry.size()) {
        Refresh();
        update();
    }
}

void DrawnImage::itemChange(ItemChange change, const ItemChangeData& data) {
    QQuickItem::itemChange(change, data);
    if (change == ItemSceneChange || change == ItemDevicePixelRatioHasChanged) {
        Refresh();
    }
}

QSGNode* DrawnImage::updatePaintNode(QSGNode* node, UpdatePaintNodeData* /*data*/) {
    QQuickTextureFactory* const picture = m_shown.textureFactory();
    QSGTexture* const texture =
        picture != nullptr
            ? QQuickItemPrivate::get(this)->sceneGraphRenderContext()->textureForFactory(picture, window())
            : nullptr;
    if (texture == nullptr) {
        delete node;
        return nullptr;
    }
    auto* const image = node != nullptr ? static_cast<QSGImageNode*>(node) : window()->createImageNode();
    image->setTexture(texture);
    image->setFiltering(QSGTexture::Linear);
    image->setRect(boundingRect());
    image->setSourceRect(QRectF(QPointF(), texture->textureSize()));
    return image;
}

}  // namespace zorna

#include "moc_DrawnImage.cpp"
