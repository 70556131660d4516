#pragma once

#include <QQuickItem>

namespace zorna {

/// Keeps drags that begin on it, or on what it holds, from the scroll views around it.
class DragEventStopper : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit DragEventStopper(QQuickItem* parent = nullptr);

protected:
    bool childMouseEventFilter(QQuickItem* item, QEvent* event) override;
    void mousePressEvent(QMouseEvent*) override {}
};

}  // namespace zorna
