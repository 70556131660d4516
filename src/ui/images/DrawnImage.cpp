#include "ui/images/DrawnImage.h"

#include <QQmlEngine>
#include <QQuickWindow>
#include <cmath>

#include "core/enums/SpaceObjects.h"
#include "ui/images/PictureNode.h"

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
    return ShowPicture(*this, node, m_shown.textureFactory(), boundingRect(), {{}, m_shown.implicitSize()});
}

}  // namespace zorna

#include "moc_DrawnImage.cpp"
