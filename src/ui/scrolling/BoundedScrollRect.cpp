#include "ui/scrolling/BoundedScrollRect.h"

#include <QtQuick/private/qquickaccessibleattached_p.h>
#include <QtQuick/private/qquickitemview_p.h>
#include <QAccessible>
#include <QGuiApplication>
#include <QStyleHints>
#include <algorithm>
#include <utility>

#include "core/time/FrameLoop.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/scrolling/FollowFocus.h"

namespace zorna {
namespace {

/// How far a list moves for one unit of a mouse wheel, in points. A notch of the wheel counts 120 units.
constexpr double kNotch = 0.5;
/// How far a list can be pulled past its edge, in points. Further on, it would drop rows that it needs at the edge,
/// where it puts itself whenever it lays out its rows: it would make and drop them for ever.
constexpr double kFarthest = 250;
/// A list that has looked for its end so many times makes its rows anew from then on, as it would never find it.
constexpr int kMostRounds = 30;
/// The speed in points a second from which on the player cannot aim at what moves.
constexpr double kFast = 100;

AxisPair ToPair(const QPointF& point) { return {point.x(), point.y()}; }

}  // namespace

BoundedScrollRect::BoundedScrollRect(QQuickItem* parent)
    : Component(parent) {
    setClip(true);
    setFiltersChildMouseEvents(true);
    setAcceptedMouseButtons(Qt::LeftButton);
}

void BoundedScrollRect::classBegin() {
    Component::classBegin();
    if (IsRead()) {
        // Phones make their screen reader's scrolling of these actions.
        auto* accessible =
            qobject_cast<QQuickAccessibleAttached*>(qmlAttachedPropertiesObject<QQuickAccessibleAttached>(this));
        accessible->setRole(QAccessible::Pane);
        connect(accessible, &QQuickAccessibleAttached::increaseAction, this, [this] { TurnPage(1); });
        connect(accessible, &QQuickAccessibleAttached::decreaseAction, this, [this] { TurnPage(-1); });
    }
}

void BoundedScrollRect::TurnPage(int way) {
    constexpr double kNew = 0.8;
    const std::size_t axis = IsVertical() ? 1 : 0;
    if (!CanBeMoved() || !IsScrollingNeeded(axis)) {
        return;
    }
    const double seen = m_motion.HandleSize(axis);
    const double step = way * kNew * seen / (1 - seen);
    // Down the page, the place goes from 1 to 0.
    const double place = m_motion.NormalizedPosition()[axis] + (axis == 0 ? step : -step);
    SetNormalizedPosition(std::clamp(place, 0.0, 1.0), static_cast<int>(axis));
    // Android's screen reader waits for it.
    QAccessibleEvent end(this, QAccessible::ScrollingEnd);
    QAccessible::updateAccessibility(&end);
}

void BoundedScrollRect::SetContent(QQuickItem* content) {
    if (m_content == content) {
        return;
    }
    m_content = content;
    m_listPlace.reset();
    m_rowOrder.reset();
    if (content != nullptr) {
        content->setParentItem(this);
        // The content is placed anew when its size changes, for example because an item or a text has grown.
        connect(content, &QQuickItem::widthChanged, this, &BoundedScrollRect::Wake);
        connect(content, &QQuickItem::heightChanged, this, &BoundedScrollRect::Wake);
        if (IsList()) {
            connect(content, SIGNAL(contentHeightChanged()), this, SLOT(Wake()));
            content->setProperty("interactive", false);
        }
        if (auto* list = qobject_cast<QQuickItemView*>(content)) {
            // Nobody sees it, but it would glide after the first row, and the window be drawn all the way.
            list->setHighlightFollowsCurrentItem(false);
            m_listPlace = std::make_unique<ListPlace>(*list, [this] { Wake(); });
            m_rowOrder = std::make_unique<RowOrder>(*list);
        }
    }
    emit ContentChanged();
    Wake();
}

bool BoundedScrollRect::IsList() const { return m_content != nullptr && m_content->inherits("QQuickFlickable"); }

void BoundedScrollRect::SetScrolling(bool isScrolling, std::size_t axis) {
    if (std::exchange(m_motion.settings.isScrolling[axis], isScrolling) && !isScrolling) {
        // Content that no longer scrolls this way goes back to its start, as when a menu goes down in place of
        // sideways.
        m_motion.SetNormalizedPosition(axis == 0 ? 0 : 1, axis);
        Wake();
    }
    emit SettingsChanged();
}

void BoundedScrollRect::SetMovement(Movement movement) {
    m_motion.settings.movementType = static_cast<MovementType>(movement);
    emit SettingsChanged();
}

QRectF BoundedScrollRect::GetBounds() const {
    if (m_content == nullptr) {
        return {};
    }
    if (IsList()) {
        return {0, m_content->property("originY").toReal(), m_content->property("contentWidth").toReal(),
            m_content->property("contentHeight").toReal() + m_content->property("bottomMargin").toReal()};
    }
    return {0, 0, m_content->width(), m_content->height()};
}

void BoundedScrollRect::UpdateBounds() {
    const double before = m_listStart;
    const double header = m_listPlace ? m_listPlace->HeaderHeight() : 0;
    const double headerBefore = std::exchange(m_listHeader, header);
    const double top = -m_motion.Position()[1];
    const bool isHeaderRead = header != headerBefore && top < before + headerBefore;
    if (m_listPlace && m_listPlace->IsLost()) {
        m_listPlace->Restore();
        m_motion.Shift(-m_content->property("contentY").toReal() - m_motion.Position()[1], 1);
    } else if (isHeaderRead || (header > 0 && top == before)) {
        // A list grows upwards when its header does. A player who reads the header stays at his line, and one who is at
        // the list's start sees all of the header.
        m_motion.Shift(before - GetBounds().y(), 1);
    }
    const QRectF bounds = GetBounds();
    m_listStart = bounds.y();
    m_motion.SetBounds({width(), height()}, ToPair(bounds.topLeft()), {bounds.width(), bounds.height()});
}

QPointF BoundedScrollRect::GetNormalizedPosition() {
    UpdateBounds();
    const AxisPair position = m_motion.NormalizedPosition();
    return {position[0], position[1]};
}

void BoundedScrollRect::SetNormalizedPosition(qreal value, int axis) {
    EndGlide();
    UpdateBounds();
    m_motion.SetNormalizedPosition(value, static_cast<std::size_t>(axis));
    PlaceContent();
    if (m_listPlace && value != 1) {
        // The list has just guessed its length anew, and the same part of it would be another place.
        Settle();
    }
    Wake();
}

void BoundedScrollRect::StopMovement() {
    EndGlide();
    m_motion.StopMovement();
}

Observable<Unit> BoundedScrollRect::GlideTo(const QPointF& normalizedPosition, double seconds, Easing easing) {
    EndGlide();
    UpdateBounds();
    m_arrival = {};
    m_motion.GlideTo(ToPair(normalizedPosition), seconds, easing);
    if (!IsEnabledInHierarchy()) {
        m_motion.Step(seconds);
        PlaceContent();
        m_arrival.OnCompleted();
    }
    Wake();
    return m_arrival;
}

void BoundedScrollRect::GlideTo(qreal value, int axis, qreal seconds) {
    QPointF place = GetNormalizedPosition();
    (axis == 0 ? place.rx() : place.ry()) = value;
    GlideTo(place, seconds, Easing::OutCubic);
}

void BoundedScrollRect::EndGlide() {
    m_motion.StopGlide();
    m_arrival.OnCompleted();
}

QSizeF BoundedScrollRect::HandleSize() {
    UpdateBounds();
    return {m_motion.HandleSize(0), m_motion.HandleSize(1)};
}

bool BoundedScrollRect::IsScrollingNeeded(std::size_t axis) {
    UpdateBounds();
    return m_motion.IsScrollingNeeded(axis);
}

void BoundedScrollRect::PlaceContent() {
    if (m_content == nullptr) {
        return;
    }
    if (IsHeldAtEnd()) {
        if (++m_rounds == kMostRounds) {
            // A row that is used again has the height of another one until it is laid out, and may push the end away.
            m_content->setProperty("reuseItems", false);
        }
        // The list knows where it ends only when it has made its last rows.
        QMetaObject::invokeMethod(m_content, "positionViewAtEnd");
        UpdateBounds();
    }
    const AxisPair& position = m_motion.Position();
    if (IsList()) {
        m_content->setProperty("contentY", -position[1]);
    } else {
        m_content->setPosition({position[0], position[1]});
    }
}

/// Places the content after it has moved by a finger, or by the speed that a finger gave it.
void BoundedScrollRect::Follow(const AxisPair& before) {
    PlaceContent();
    if (m_content != nullptr) {
        const AxisPair& now = m_motion.Position();
        TapRule::Drag(*m_content, {now[0] - before[0], now[1] - before[1]});
    }
}

bool BoundedScrollRect::IsHeldAtEnd() const { return m_listPlace && m_motion.IsHeldAt(0, 1); }

/// Places the content before it is drawn, as its size or its rows may have changed.
void BoundedScrollRect::updatePolish() {
    const double before = m_motion.Position()[1];
    UpdateBounds();
    if (m_motion.Position()[1] == before) {
        StayOnWholePoint();
    }
    if (m_listPlace) {
        m_motion.LimitPull(kFarthest, 1);
    }
    PlaceContent();
    if (m_listPlace) {
        // A list guesses its length anew wherever it stands, so its end is the only place that can be held.
        Settle();
    }
}

/// A list that has made other rows puts itself on a whole point, also on its way. Moved back by the rest, it could drop
/// them again, and would go on like that for ever before it is drawn.
void BoundedScrollRect::StayOnWholePoint() {
    if (IsList()) {
        const double rest = -m_content->property("contentY").toReal() - m_motion.Position()[1];
        if (rest != 0 && std::abs(rest) < 1) {
            m_motion.Shift(rest, 1);
        }
    }
}

void BoundedScrollRect::Settle() {
    if (!IsHeldAtEnd()) {
        m_motion.Settle();
    }
}

/// Moves the content on with each frame, until everything is at rest.
void BoundedScrollRect::Wake() {
    polish();
    if (m_frames.IsDisposed() && IsEnabledInHierarchy()) {
        m_time.Begin();
        m_frames = FrameLoop::Current().OnUpdate([this] { Step(); });
    }
}

void BoundedScrollRect::Step() {
    m_rounds = 0;
    UpdateBounds();
    const bool wasGliding = IsGliding();
    const AxisPair before = m_motion.Position();
    const bool isMoving = m_motion.Step(m_time.Next());
    OnStep();
    wasGliding ? PlaceContent() : Follow(before);
    if (wasGliding && !IsGliding()) {
        const Subject<Unit> arrival = m_arrival;
        arrival.OnNext({});
        arrival.OnCompleted();
    }
    const QRectF bounds = GetBounds();
    const bool hasChanged = m_toldPosition != m_motion.Position() || m_toldBounds != bounds || m_toldSize != size();
    m_toldPosition = m_motion.Position();
    m_toldBounds = bounds;
    m_toldSize = size();
    if (!hasChanged) {
        Settle();
    }
    if (hasChanged || isMoving) {
        emit ValueChanged();
        m_values.OnNext(GetNormalizedPosition());
    }
    if (m_isMoving != isMoving) {
        m_isMoving = isMoving;
        emit MovingChanged();
    }
    if (!isMoving && (IsHeldAtEnd() || !m_motion.IsSettling())) {
        m_frames.Dispose();
    }
}

void BoundedScrollRect::OnEnabled() {
    UpdateBounds();
    Wake();
    if (m_followsFocus) {
        FollowFocus(*this).WhileEnabled(this);
    }
}

void BoundedScrollRect::OnDisabled() {
    m_motion.EndDrag();
    StopMovement();
    m_frames.Dispose();
    m_isPressed = false;
}

void BoundedScrollRect::OnBeginDrag(const QPointF& cursor) {
    UpdateBounds();
    m_motion.BeginDrag(ToPair(cursor));
}
void BoundedScrollRect::OnDrag(const QPointF& cursor, const QPointF&) {
    m_motion.Drag(ToPair(cursor));
    if (m_listPlace) {
        m_motion.LimitPull(kFarthest, 1);
    }
}
void BoundedScrollRect::OnEndDrag() { m_motion.EndDrag(); }

void BoundedScrollRect::Press(const QPointF& cursor, bool isOnContent) {
    if (CanBeMoved()) {
        if (isOnContent && std::max(std::abs(Velocity().x()), std::abs(Velocity().y())) > kFast) {
            TapRule::Stop();
        }
        EndGlide();
        m_motion.Press();
    }
    m_isPressed = true;
    m_pressed = cursor;
    m_lastCursor = cursor;
}

bool BoundedScrollRect::Move(const QPointF& cursor) {
    if (!m_isPressed || !CanBeMoved()) {
        return false;
    }
    if (!m_motion.IsDragging()) {
        const QPointF way = cursor - m_pressed;
        const double farEnough = QGuiApplication::styleHints()->startDragDistance();
        const bool isSideways = std::abs(way.x()) > std::abs(way.y());
        if (std::max(std::abs(way.x()), std::abs(way.y())) < farEnough ||
            !(isSideways ? IsHorizontal() : IsVertical())) {
            return false;
        }
        // The order matters: when an item loses the pointer to this view, that must not count as a release.
        setKeepMouseGrab(true);
        grabMouse();
        // The drag begins where the pointer is now, so that the content does not jump.
        OnBeginDrag(cursor);
        m_lastCursor = cursor;
    }
    const AxisPair before = m_motion.Position();
    OnDrag(cursor, cursor - std::exchange(m_lastCursor, cursor));
    Follow(before);
    Wake();
    return true;
}

bool BoundedScrollRect::Release() {
    setKeepMouseGrab(false);
    if (!m_motion.IsDragging()) {
        LetGo();
        return false;
    }
    m_isPressed = false;
    OnEndDrag();
    Wake();
    return true;
}

void BoundedScrollRect::LetGo() {
    if (std::exchange(m_isPressed, false)) {
        emit Released();
    }
}

bool BoundedScrollRect::childMouseEventFilter(QQuickItem* child, QEvent* event) {
    const auto type = event->type();
    if (type == QEvent::UngrabMouse) {
        // The pointer may have gone to a list around this one.
        if (m_isPressed && !keepMouseGrab()) {
            emit Released();
        }
        return false;
    }
    if (type != QEvent::MouseButtonPress && type != QEvent::MouseMove && type != QEvent::MouseButtonRelease) {
        return Component::childMouseEventFilter(child, event);
    }
    const QPointF cursor = mapFromScene(static_cast<QSinglePointEvent*>(event)->scenePosition());
    if (type == QEvent::MouseButtonPress) {
        Press(cursor, m_content != nullptr && (child == m_content || m_content->isAncestorOf(child)));
        return false;
    }
    // A list inside this view that follows the pointer keeps it. When the press was between the rows of that list, the
    // list learns of the move only here.
    auto* list = qobject_cast<BoundedScrollRect*>(child);
    if (type == QEvent::MouseMove && list != nullptr && list != this) {
        list->Move(list->mapFromScene(static_cast<QSinglePointEvent*>(event)->scenePosition()));
    }
    if (child->keepMouseGrab() && child != this) {
        LetGo();
        return false;
    }
    return type == QEvent::MouseMove ? Move(cursor) : Release();
}

void BoundedScrollRect::mousePressEvent(QMouseEvent* event) { Press(event->position(), true); }
void BoundedScrollRect::mouseMoveEvent(QMouseEvent* event) { Move(event->position()); }
void BoundedScrollRect::mouseReleaseEvent(QMouseEvent*) { Release(); }
void BoundedScrollRect::mouseUngrabEvent() { Release(); }

void BoundedScrollRect::wheelEvent(QWheelEvent* event) {
    if (!IsScrolledThrough()) {
        event->ignore();
        return;
    }
    if (!CanBeMoved()) {
        return;
    }
    const QPointF pixels = event->pixelDelta();
    const QPointF delta = pixels.isNull() ? QPointF(event->angleDelta()) * kNotch : pixels;
    UpdateBounds();
    // A view that has nothing more to show sideways leaves the wheel to the page around it.
    const double stroke = std::abs(delta.y()) > std::abs(delta.x()) ? delta.y() : delta.x();
    if (!IsVertical() && !m_motion.HasMore(stroke, 0)) {
        event->ignore();
        return;
    }
    EndGlide();
    const AxisPair before = m_motion.Position();
    m_motion.Scroll({delta.x(), delta.y()}, event->phase() == Qt::ScrollUpdate);
    // A list that is at its end lets the page around it scroll on.
    event->setAccepted(before != m_motion.Position());
    Follow(before);
    Wake();
}

void BoundedScrollRect::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    Component::geometryChange(newGeometry, oldGeometry);
    Wake();
}

}  // namespace zorna

#include "moc_BoundedScrollRect.cpp"
