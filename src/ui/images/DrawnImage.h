#pragma once

#include <private/qquickpixmapcache_p.h>

#include <QQuickItem>

namespace zorna {

/// Shows a picture that is drawn for the size and the screen that it stands on. A new one takes the place of the
/// old when it is there, so that nothing flickers.
class DrawnImage : public QQuickItem {
    Q_OBJECT
    QML_ANONYMOUS
    /// The side in points, for layouts; an item whose width and height are given keeps to them.
    Q_PROPERTY(qreal size READ Size WRITE SetSize NOTIFY SizeChanged)
    /// Whether the picture that was asked for is in sight.
    Q_PROPERTY(bool ready READ IsReady NOTIFY ReadyChanged)

public:
    explicit DrawnImage(QQuickItem* parent = nullptr);

    qreal Size() const { return implicitWidth(); }
    void SetSize(qreal size);
    bool IsReady() const { return m_isReady; }

signals:
    void SizeChanged();
    void ReadyChanged();

protected:
    virtual QUrl Source() const = 0;
    /// How large the picture is drawn, on a screen with so many pixels a point.
    virtual QSize PixelsFor(qreal ratio) const;
    /// Asks for the picture of the source as it is now.
    void Refresh();

    void componentComplete() override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData* data) override;

private:
    Q_SLOT void Show();
    void SetReady(bool isReady);

    QQuickPixmap m_shown;
    QQuickPixmap m_next;
    bool m_isReady = false;
};

}  // namespace zorna
