#include "ui/navigation/control/BackButtonHandler.h"

#include <QKeyEvent>
#include <QQuickWindow>

#include "core/logging/Log.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/navigation/control/PanelControl.h"

namespace zorna {

void BackButtonHandler::componentComplete() {
    QQuickItem::componentComplete();
    m_panelControl = qobject_cast<PanelControl*>(parentItem());
    if (m_panelControl == nullptr) {
        LogError("Cannot find Panel control");
    }
    Watch(window());
}

void BackButtonHandler::itemChange(ItemChange change, const ItemChangeData& data) {
    if (change == ItemSceneChange) {
        Watch(data.window);
    }
    QQuickItem::itemChange(change, data);
}

bool BackButtonHandler::eventFilter(QObject* watched, QEvent* event) {
    const bool isKey = event->type() == QEvent::KeyPress || event->type() == QEvent::KeyRelease;
    if (!isKey) {
        return QQuickItem::eventFilter(watched, event);
    }
    const auto& key = static_cast<const QKeyEvent&>(*event);
    if (key.key() != Qt::Key_Back && key.key() != Qt::Key_Escape) {
        return false;
    }
    if (!isEnabled()) {
        // There is no step back yet. The platform would leave the app on this key.
        return key.key() == Qt::Key_Back;
    }
    // The release of the key is taken as well, for the same reason.
    if (event->type() == QEvent::KeyPress && !key.isAutoRepeat() && m_panelControl != nullptr) {
        TapRule::BeginKey(key);
        m_panelControl->StepBack();
    }
    return true;
}

void BackButtonHandler::Watch(QQuickWindow* window) {
    if (m_window != nullptr) {
        m_window->removeEventFilter(this);
    }
    m_window = window;
    if (m_window != nullptr) {
        m_window->installEventFilter(this);
    }
}

}  // namespace zorna

#include "moc_BackButtonHandler.cpp"
