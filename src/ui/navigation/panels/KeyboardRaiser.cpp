#include "ui/navigation/panels/KeyboardRaiser.h"

#include <QGuiApplication>
#include <QInputMethod>
#include <QQuickWindow>
#include <algorithm>
#include <utility>

namespace zorna {
namespace {

/// The distance between the field and the keyboard: a line that says what is wrong with the text has room there.
constexpr qreal kDistance = 32;

/// The place of the line that the player writes.
QRectF LineIn(const QQuickItem& field) { return field.inputMethodQuery(Qt::ImCursorRectangle).toRectF(); }

}  // namespace

KeyboardRaiser::KeyboardRaiser(QQuickItem* parent)
    : QQuickItem(parent) {
    const auto onWritten = [this] {
        // Qt tells this also when the field moves, as while the player scrolls.
        const QQuickItem* field = m_window != nullptr ? m_window->activeFocusItem() : nullptr;
        const QRectF line = field != nullptr ? LineIn(*field) : QRectF();
        if (std::exchange(m_line, line) != line) {
            Measure();
        }
    };
    // The field has to move its text and to change its height before.
    connect(
        QGuiApplication::inputMethod(), &QInputMethod::cursorRectangleChanged, this, onWritten, Qt::QueuedConnection);
    connect(this, &QQuickItem::enabledChanged, this, &KeyboardRaiser::Measure);
}

void KeyboardRaiser::itemChange(ItemChange change, const ItemChangeData& data) {
    if (change == ItemSceneChange) {
        if (m_window != nullptr) {
            m_window->disconnect(this);
        }
        m_window = data.window;
        if (m_window != nullptr) {
            connect(m_window, &QQuickWindow::activeFocusItemChanged, this, &KeyboardRaiser::Measure);
        }
    }
    QQuickItem::itemChange(change, data);
}

void KeyboardRaiser::SetKeyboard(qreal keyboard) {
    m_keyboard = keyboard;
    Measure();
}

void KeyboardRaiser::SetPlace(qreal place) {
    m_place = place;
    Measure();
}

void KeyboardRaiser::Measure() {
    const qreal lift = NeededLift();
    if (lift != m_lift) {
        m_lift = lift;
        emit LiftChanged();
    }
}

qreal KeyboardRaiser::NeededLift() const {
    const QQuickItem* raised = parentItem();
    const QQuickItem* field = m_window != nullptr ? m_window->activeFocusItem() : nullptr;
    if (!isEnabled() || m_keyboard == 0 || raised == nullptr || raised->parentItem() == nullptr || field == nullptr ||
        !field->flags().testFlag(ItemAcceptsInputMethod) || !raised->isAncestorOf(field)) {
        return 0;
    }
    // Of a field that is too high for the room above the keyboard, the line that is being written counts.
    const qreal room = m_window->height() - m_keyboard - kDistance;
    const QRectF written = field->height() < room ? field->boundingRect() : LineIn(*field);
    // Its lower end as it would be if nothing were raised.
    const qreal lowest =
        raised->parentItem()->mapToScene(raised->position()).y() + field->mapRectToItem(raised, written).bottom();
    return std::clamp(lowest - room, 0.0, m_keyboard);
}

}  // namespace zorna

#include "moc_KeyboardRaiser.cpp"
