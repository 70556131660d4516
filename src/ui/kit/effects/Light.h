#pragma once

#include <QColor>
#include <QQuickItem>

namespace zorna {

/// A soft light around itself: `Light { anchors.fill: parent; radius: 14; reach: 20; color: Theme.chosen }`. Without a
/// size of its own it shines from a point. In the colour of space it is a shadow.
class Light : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    /// As bright as it is inside.
    Q_PROPERTY(QColor color MEMBER m_color NOTIFY Changed)
    /// How far outside it ends.
    Q_PROPERTY(double reach MEMBER m_reach NOTIFY Changed)
    /// Of its corners.
    Q_PROPERTY(double radius MEMBER m_radius NOTIFY Changed)

public:
    explicit Light(QQuickItem* parent = nullptr);

signals:
    void Changed();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    QColor m_color;
    double m_reach = 0;
    double m_radius = 0;
};

}  // namespace zorna
