#pragma once

#include <QPointer>

#include "core/time/FrameTime.h"
#include "ui/layouts/FlowLayoutGroup.h"

namespace zorna {

class BoundedScrollRect;

/// The grip by which an entry of a `FlowLayoutGroup` is drawn to another place, or sent there with the arrow keys. Each
/// press by a screen reader moves it on, from the last place to the first. A list around the group scrolls along.
class Draggable : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// What the entry is. Screen readers hear it with its new place, unless the grip's accessible name tells both.
    Q_PROPERTY(QString name MEMBER m_name)
    Q_PROPERTY(bool horizontal MEMBER m_horizontal)
    Q_PROPERTY(bool vertical MEMBER m_vertical)
    Q_PROPERTY(bool keepInsideParentRect MEMBER m_keepInsideParentRect)
    Q_PROPERTY(bool dragging READ IsDragging NOTIFY DraggingChanged)

public:
    explicit Draggable(QQuickItem* parent = nullptr);

    bool IsDragging() const { return !m_frames.IsDisposed(); }

signals:
    void DraggingChanged();

protected:
    void classBegin() override;
    void OnDisabled() override { EndDrag(); }
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent*) override { EndDrag(); }
    void mouseUngrabEvent() override { EndDrag(); }
    void keyPressEvent(QKeyEvent* event) override;

private:
    /// Finds the group and its child in which the grip stands.
    bool FindEntry();
    void MoveBy(int way, bool goesRound);
    void EndDrag();
    void Step();
    void FollowPointer();
    void ScrollAlong();

    QPointer<FlowLayoutGroup> m_group;
    QPointer<QQuickItem> m_entry;
    QPointer<BoundedScrollRect> m_list;
    Subscription m_frames;
    FrameTime m_time;
    /// The place of the pointer in the scene, and where it holds the entry.
    QPointF m_pointer;
    QPointF m_hold;
    QString m_name;
    bool m_horizontal = false;
    bool m_vertical = true;
    bool m_keepInsideParentRect = true;
};

}  // namespace zorna
