#include "ui/kit/theme/ScreenEdges.h"

#include <qpa/qplatformwindow.h>
#include <QGuiApplication>
#include <QWindow>

namespace zorna {

ScreenEdges::ScreenEdges(QObject* parent)
    : QObject(parent) {
    connect(qGuiApp, &QGuiApplication::focusWindowChanged, this, &ScreenEdges::Follow);
    const auto windows = QGuiApplication::topLevelWindows();
    Follow(windows.isEmpty() ? nullptr : windows.constFirst());
}

void ScreenEdges::Follow(QWindow* window) {
    if (window == nullptr || window == m_window) {
        return;
    }
    if (m_window != nullptr) {
        m_window->disconnect(this);
    }
    m_window = window;
    // The edges change with the size of the window: when a phone is turned, or hides its bars.
    connect(window, &QWindow::widthChanged, this, &ScreenEdges::Measure);
    connect(window, &QWindow::heightChanged, this, &ScreenEdges::Measure);
    Measure();
}

void ScreenEdges::Measure() {
    const QMargins margins = m_window->handle() != nullptr ? m_window->handle()->safeAreaMargins() : QMargins();
    if (m_margins != margins) {
        m_margins = margins;
        emit Changed();
    }
}

}  // namespace zorna

#include "moc_ScreenEdges.cpp"
