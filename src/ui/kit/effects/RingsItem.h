#pragma once

#include <QColor>
#include <QQuickItem>
#include <functional>

namespace zorna {

/// One colour on rings inside each other, more or less opaque; what lies between two goes over evenly.
class RingsItem : public QQuickItem {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QColor color MEMBER m_color NOTIFY Changed)

public:
    explicit RingsItem(QQuickItem* parent = nullptr);

signals:
    void Changed();

protected:
    struct Point {
        double X = 0;
        double Y = 0;
        /// How opaque the colour is at this point, from 0 to 1 of its own opacity.
        double Opacity = 0;
    };
    struct Rings {
        int Count = 0;
        /// How many steps there are between the first point of a ring and its last; 0 where there is nothing to draw.
        int Steps = 0;
        std::function<Point(int ring, int step)> At;
    };
    virtual Rings Shape() const = 0;

    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    QColor m_color;
};

}  // namespace zorna
