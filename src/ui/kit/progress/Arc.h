#pragma once

#include <QColor>
#include <QQuickItem>

namespace zorna {

/// A part of a circle, clockwise from the top: `Arc { value: 0.7; line: 3; color: Theme.chosen }`.
class Arc : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    /// From 0 to 1.
    Q_PROPERTY(double value MEMBER m_value NOTIFY Changed)
    Q_PROPERTY(double line MEMBER m_line NOTIFY Changed)
    Q_PROPERTY(QColor color MEMBER m_color NOTIFY Changed)

public:
    explicit Arc(QQuickItem* parent = nullptr);

signals:
    void Changed();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    double m_value = 0;
    double m_line = 3;
    QColor m_color;
};

}  // namespace zorna
