#pragma once

#include <private/qquickpixmapcache_p.h>

#include <QQuickItem>

namespace zorna {

/// Shows a picture that is drawn for the size and the screen that it stands on. A new one takes the place of the
/// old when it is there, so that nothing flickers; where that takes long, a rough one comes first.
class DrawnImage : public QQuickItem {
    Q_OBJECT
    QML_ANONYMOUS
    /// The side in points, for layouts; an item whose width and height are given keeps to them.
    Q_PROPERTY(qreal size READ Size WRITE SetSize NOTIFY SizeChanged)
    /// Whether there is nothing to show yet, because the first picture is still being drawn.
    Q_PROPERTY(bool waiting READ IsWaiting NOTIFY WaitingChanged)

public:
    explicit DrawnImage(QQuickItem* parent = nullptr);

    qreal Size() const { return implicitWidth(); }
    void SetSize(qreal size);
    bool IsWaiting() const { return m_isWaiting; }
    bool HasPicture() const { return m_shown.isReady(); }
    /// Whether the picture that is to be shown is still being drawn.
    bool IsDrawing() const { return m_next.isLoading(); }

signals:
    void SizeChanged();
    void WaitingChanged();

protected:
    virtual QUrl Source() const = 0;
    /// How many pixels the picture has, on a screen with so many of them a point.
    virtual QSize PixelsFor(qreal ratio) const;
    /// How many pixels the rough picture has that comes before one of this size; empty where there is none.
    virtual QSize RoughPixelsFor(QSize /*pixels*/) const { return {}; }
    /// Asks for the picture of the source as it is now.
    void Refresh();

    void componentComplete() override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData* data) override;

private:
    /// Loads a picture. True when it is there at once; else it is being drawn from now on.
    bool Load(QQuickPixmap& picture, const QUrl& source, QSize pixels);
    Q_SLOT void Show();
    Q_SLOT void ShowRough();
    void SetWaiting(bool isWaiting);

    QQuickPixmap m_shown;
    QQuickPixmap m_rough;
    QQuickPixmap m_next;
    bool m_isWaiting = false;
};

}  // namespace zorna
