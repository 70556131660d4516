#include "ui/navigation/panels/KeyboardRaiser.h"

#include <QGuiApplication>
#include <QInputMethod>
#include <QQuickWindow>
#include <algorithm>

namespace zorna {
namespace {

/// The distance between the field and the keyboard: a line that says what is wrong with the text has room there.
constexpr qreal kDistance = 32;

}  // namespace

KeyboardRaiser::KeyboardRaiser(QQuickItem* parent)
    : QQuickItem(parent) {
    const QInputMethod* keyboard = QGuiApplication::inputMethod();
    connect(keyboard, &QInputMethod::visibleChanged, this, &KeyboardRaiser::Measure);
    connect(keyboard, &QInputMethod::keyboardRectangleChanged, this, &KeyboardRaiser::Measure);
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
    const QInputMethod& keyboard = *QGuiApplication::inputMethod();
    const QQuickItem* raised = parentItem();
    const QQuickItem* field = m_window != nullptr ? m_window->activeFocusItem() : nullptr;
    if (!isEnabled() || !keyboard.isVisible() || keyboard.keyboardRectangle().isEmpty() || raised == nullptr ||
        raised->parentItem() == nullptr || field == nullptr || !field->flags().testFlag(ItemAcceptsInputMethod) ||
        !raised->isAncestorOf(field)) {
        return 0;
    }
    // The lower end of the field as it would be if nothing were raised.
    const qreal lowest = raised->parentItem()->mapToScene(raised->position()).y() +
                         field->mapRectToItem(raised, field->boundingRect()).bottom();
    return std::clamp(
        lowest + kDistance - keyboard.keyboardRectangle().top(), 0.0, keyboard.keyboardRectangle().height());
}

}  // namespace zorna

#include "moc_KeyboardRaiser.cpp"
