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
    if (const QSize rough = RoughPixelsFor(pixels); !rough.isEmpty() && m_shown.url() != source) {
        if (Load(m_rough, source, rough)) {
            ShowRough();
        } else {
            m_rough.connectFinished(this, SLOT(ShowRough()));
        }
    }
    if (Load(m_next, source, pixels)) {
        Show();
    } else {
        m_next.connectFinished(this, SLOT(Show()));
    }
    SetWaiting(m_next.isLoading() && !HasPicture());
}

bool DrawnImage::Load(QQuickPixmap& picture, const QUrl& source, QSize pixels) {
    picture.clear(this);
    picture.load(qmlEngine(this), source, {}, pixels, QQuickPixmap::Asynchronous | QQuickPixmap::Cache);
    return !picture.isLoading();
}

void DrawnImage::Show() {
    m_rough.clear(this);
    m_shown.setPixmap(m_next);
    SetWaiting(false);
    update();
}

void DrawnImage::ShowRough() {
    if (m_rough.isReady()) {
        m_shown.setPixmap(m_rough);
        SetWaiting(false);
        update();
    }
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
