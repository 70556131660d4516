#include "ui/layouts/Draggable.h"

#include <QtQuick/private/qquickaccessibleattached_p.h>

#include <QCursor>

#include "core/time/FrameLoop.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/kit/spoken/FirstTold.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/kit/texts/ToText.h"
#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {
namespace {

/// How many points a list scrolls in a second while an entry is held at its edge.
constexpr double kScrollSpeed = 600;

template <class T>
T* FindAbove(const QQuickItem& item) {
    QQuickItem* above = item.parentItem();
    while (above != nullptr && qobject_cast<T*>(above) == nullptr) {
        above = above->parentItem();
    }
    return static_cast<T*>(above);
}

}  // namespace

Draggable::Draggable(QQuickItem* parent)
    : Component(parent) {
    setAcceptedMouseButtons(Qt::LeftButton);
    setActiveFocusOnTab(true);
    setCursor(Qt::OpenHandCursor);
}

void Draggable::classBegin() {
    Component::classBegin();
    auto* accessible =
        qobject_cast<QQuickAccessibleAttached*>(qmlAttachedPropertiesObject<QQuickAccessibleAttached>(this));
    accessible->setRole(QAccessible::Button);
    connect(accessible, &QQuickAccessibleAttached::pressAction, this, [this] { MoveBy(1, true); });
}

bool Draggable::FindEntry() {
    m_group = FindAbove<FlowLayoutGroup>(*this);
    if (m_group == nullptr) {
        return false;
    }
    m_list = FindAbove<BoundedScrollRect>(*m_group);
    m_entry = this;
    while (m_entry->parentItem() != m_group) {
        m_entry = m_entry->parentItem();
    }
    return true;
}

void Draggable::mousePressEvent(QMouseEvent* event) {
    if (!FindEntry() || m_group->IsSorting()) {
        return;
    }
    // The drag belongs to this entry, so no list around it may take it over.
    setKeepMouseGrab(true);
    m_pointer = event->scenePosition();
    m_hold = m_entry->mapFromScene(m_pointer);
    m_group->Lift(*m_entry);
    m_time.Begin();
    m_frames = FrameLoop::Current().OnUpdate([this] { Step(); });
    emit DraggingChanged();
}

void Draggable::mouseMoveEvent(QMouseEvent* event) {
    m_pointer = event->scenePosition();
    FollowPointer();
}

void Draggable::EndDrag() {
    setKeepMouseGrab(false);
    if (!IsDragging()) {
        return;
    }
    m_frames.Dispose();
    emit DraggingChanged();
    if (m_group != nullptr) {
        m_group->Drop();
    }
}

void Draggable::Step() {
    if (m_group == nullptr || !m_group->IsSorting()) {
        EndDrag();
        return;
    }
    ScrollAlong();
    FollowPointer();
}

/// Moves the entry after the pointer. This also happens between two frames, as a slow device may draw none before the
/// finger is gone.
void Draggable::FollowPointer() {
    if (!IsDragging() || m_group == nullptr || m_entry == nullptr || !m_group->IsSorting()) {
        return;
    }
    QPointF place = m_group->mapFromScene(m_pointer) - m_hold;
    if (m_keepInsideParentRect) {
        place.setX(std::clamp(place.x(), 0.0, std::max(0.0, m_group->width() - m_entry->width())));
        place.setY(std::clamp(place.y(), 0.0, std::max(0.0, m_group->height() - m_entry->height())));
    }
    m_entry->setPosition({m_horizontal ? place.x() : m_entry->x(), m_vertical ? place.y() : m_entry->y()});
    m_group->TakePlace(m_group->ClosestPlace());
}

void Draggable::ScrollAlong() {
    const double way = kScrollSpeed * m_time.Next();
    const double hidden = m_list != nullptr ? m_list->GetBounds().height() - m_list->height() : 0;
    if (hidden <= 0 || !m_vertical) {
        return;
    }
    const QRectF seen = m_list->mapRectFromItem(m_entry, m_entry->boundingRect());
    const double step = seen.top() < 0 ? -way : seen.bottom() > m_list->height() ? way : 0;
    if (step != 0) {
        const double place = m_list->GetNormalizedPosition().y() - step / hidden;
        m_list->SetNormalizedPosition(std::clamp(place, 0.0, 1.0), 1);
    }
}

void Draggable::keyPressEvent(QKeyEvent* event) {
    const int key = event->key();
    const int way = key == Qt::Key_Up || key == Qt::Key_Left ? -1 : key == Qt::Key_Down || key == Qt::Key_Right ? 1 : 0;
    event->setAccepted(way != 0);
    if (way != 0) {
        MoveBy(way, false);
    }
}

void Draggable::MoveBy(int way, bool goesRound) {
    if (!FindEntry() || m_group->IsSorting()) {
        return;
    }
    FlowLayoutGroup& group = *m_group;
    group.Lift(*m_entry);
    const std::size_t before = group.PlaceOf(*m_entry);
    // For the first entry there is no place before, and this becomes too large a number, which changes nothing.
    group.TakePlace(before + static_cast<std::size_t>(way));
    if (goesRound && group.PlaceOf(*m_entry) == before) {
        group.TakePlace(0);
    }
    const std::size_t place = group.PlaceOf(*m_entry);
    group.Drop();
    // The screen may have made all entries anew. The focus goes to the grip at the new place, so that the next key
    // moves the same entry on.
    const auto grips = TransformExtensions::GetComponentsInRealChildren<Draggable>(group);
    if (place < grips.size()) {
        Draggable& grip = *grips[place];
        grip.forceActiveFocus();
        if (place != before) {
            TellOrder(grip);
            if (!grip.m_name.isEmpty()) {
                SayAtOnce(grip, grip.m_name + ", " + ToText(place + 1));
            }
        }
    }
}

}  // namespace zorna

#include "moc_Draggable.cpp"
