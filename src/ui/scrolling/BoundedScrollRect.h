#pragma once

#include "core/streams/Subject.h"
#include "core/time/FrameTime.h"
#include "ui/kit/components/Component.h"
#include "ui/scrolling/ListPlace.h"
#include "ui/scrolling/RowOrder.h"
#include "ui/scrolling/ScrollMotion.h"

namespace zorna {

/// A view behind which a larger content is dragged, flicked, wheeled or placed by code. A list view as its content
/// stays lean: it is scrolled through, not moved, and so makes only the rows in sight. A `ScrollBar {}` in it shows
/// where the player is. What the server has to be asked for is a `LoadedList`.
class BoundedScrollRect : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* content READ Content WRITE SetContent NOTIFY ContentChanged)
    /// The ways in which the content can be moved: only down, unless a look says otherwise.
    Q_PROPERTY(bool horizontal READ IsHorizontal WRITE SetHorizontal NOTIFY SettingsChanged)
    Q_PROPERTY(bool vertical READ IsVertical WRITE SetVertical NOTIFY SettingsChanged)
    Q_PROPERTY(
        zorna::BoundedScrollRect::Movement movementType READ GetMovement WRITE SetMovement NOTIFY SettingsChanged)
    Q_PROPERTY(QPointF normalizedPosition READ GetNormalizedPosition NOTIFY ValueChanged)
    /// How much of the content is in sight, for the handle of a scroll bar; 1 is all of it. It becomes less while the
    /// content is pulled past an edge.
    Q_PROPERTY(QSizeF handleSize READ HandleSize NOTIFY ValueChanged)
    // Whether the content is larger than the view, even while it is pulled past an edge
    Q_PROPERTY(bool wider READ IsWider NOTIFY ValueChanged)
    Q_PROPERTY(bool longer READ IsLonger NOTIFY ValueChanged)
    Q_PROPERTY(bool moving READ IsMoving NOTIFY MovingChanged)
    /// Whether an item that gets the focus by the tabulator key is brought into sight.
    Q_PROPERTY(bool followsFocus MEMBER m_followsFocus)
    /// How far the content fades out at an edge behind which it goes on.
    Q_PROPERTY(double softEnd MEMBER m_softEnd)

public:
    enum Movement { Unrestricted, Elastic, Clamped };
    Q_ENUM(Movement)

    explicit BoundedScrollRect(QQuickItem* parent = nullptr);

    QQuickItem* Content() const { return m_content; }
    void SetContent(QQuickItem* content);
    bool IsHorizontal() const { return m_motion.settings.isScrolling[0]; }
    void SetHorizontal(bool isScrolling) { SetScrolling(isScrolling, 0); }
    bool IsVertical() const { return m_motion.settings.isScrolling[1]; }
    void SetVertical(bool isScrolling) { SetScrolling(isScrolling, 1); }
    Movement GetMovement() const { return static_cast<Movement>(m_motion.settings.movementType); }
    void SetMovement(Movement movement);
    bool IsMoving() const { return m_isMoving; }

    QPointF GetNormalizedPosition();
    /// Moves the content to this place. A list that is put to its end stays there until it is moved again, whatever is
    /// added.
    Q_INVOKABLE void SetNormalizedPosition(qreal value, int axis);
    QSizeF HandleSize();
    bool IsWider() { return IsScrollingNeeded(0); }
    bool IsLonger() { return IsScrollingNeeded(1); }
    void StopMovement();
    /// The speed of the content in points a second.
    QPointF Velocity() const { return {m_motion.Velocity()[0], m_motion.Velocity()[1]}; }
    double SoftEnd() const { return m_softEnd; }

    /// Moves the content to this place by itself, unless the player takes over. The stream gives one signal on arrival,
    /// and ends.
    virtual Observable<Unit> GlideTo(const QPointF& normalizedPosition, double seconds, Easing easing);
    Q_INVOKABLE void GlideTo(qreal value, int axis, qreal seconds);
    bool IsGliding() const { return m_motion.IsGliding(); }

    /// The area that can be scrolled over, seen from the content's start.
    virtual QRectF GetBounds() const;

    /// Tells of each change of the position and of the area that can be scrolled over.
    Observable<QPointF> OnValueChanged() const { return m_values; }

signals:
    void ContentChanged();
    void SettingsChanged();
    void ValueChanged();
    void MovingChanged();
    /// A finger has left the view, or follows something else now, without having dragged the content: a glide that it
    /// stopped on its way may go on.
    void Released();

protected:
    virtual void OnBeginDrag(const QPointF& cursor);
    /// `movement` is the pointer's way since the last call.
    virtual void OnDrag(const QPointF& cursor, const QPointF& movement);
    virtual void OnEndDrag();
    /// Whether the player may move the content at the moment.
    virtual bool CanBeMoved() const { return true; }
    /// Whether a mouse wheel and screen readers scroll the view, or what is around it.
    virtual bool IsScrolledThrough() const { return true; }
    /// Whether screen readers find the view, and turn its pages.
    virtual bool IsRead() const { return IsScrolledThrough(); }
    /// Runs after each step of the motion, before the content is placed.
    virtual void OnStep() {}

    void classBegin() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void UpdateBounds();
    ScrollMotion& Motion() { return m_motion; }
    const ScrollMotion& Motion() const { return m_motion; }

    bool childMouseEventFilter(QQuickItem* child, QEvent* event) override;
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseUngrabEvent() override;
    void wheelEvent(QWheelEvent* event) override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;
    void updatePolish() override;

protected slots:
    /// Lets the content move on from frame to frame until everything is at rest.
    void Wake();

private:
    void SetScrolling(bool isScrolling, std::size_t axis);
    /// Goes on, or back, by nearly as much as is in sight.
    void TurnPage(int way);
    bool IsScrollingNeeded(std::size_t axis);
    void Press(const QPointF& cursor, bool isOnContent);
    /// Follows the pointer; true while it belongs to this view.
    bool Move(const QPointF& cursor);
    bool Release();
    void LetGo();
    void Step();
    void EndGlide();
    void PlaceContent();
    void Follow(const AxisPair& before);
    /// Whether the content is a list that scrolls through its own rows.
    bool IsList() const;
    bool IsHeldAtEnd() const;
    void StayOnWholePoint();
    void Settle();

    QQuickItem* m_content = nullptr;
    std::unique_ptr<ListPlace> m_listPlace;
    std::unique_ptr<RowOrder> m_rowOrder;
    /// The place at which the list began when it was last seen.
    double m_listStart = 0;
    double m_listHeader = 0;
    ScrollMotion m_motion;
    /// The position that followers know; code may have placed the content since.
    AxisPair m_toldPosition{};
    QRectF m_toldBounds;
    QSizeF m_toldSize;
    Subject<Unit> m_arrival;
    Subject<QPointF> m_values;
    Subscription m_frames;
    QPointF m_pressed;
    QPointF m_lastCursor;
    FrameTime m_time;
    double m_softEnd = 0;
    /// How often the list has looked for its end in this frame.
    int m_rounds = 0;
    bool m_isPressed = false;
    bool m_isMoving = false;
    bool m_followsFocus = true;
};

}  // namespace zorna
