#include "ui/kit/theme/ScreenEdges.h"

#include <private/qhighdpiscaling_p.h>
#include <qpa/qplatformwindow.h>
#include <QGuiApplication>
#include <QInputMethod>
#include <QStyleHints>
#include <QWindow>
#include <algorithm>

namespace zorna {
namespace {

/// No bar is higher than this, in points.
constexpr int kHighestBar = 100;

/// How much of the window the keyboard on the screen covers.
qreal KeyboardOver(const QWindow& window) {
    const QInputMethod& keyboard = *QGuiApplication::inputMethod();
    const QRectF place = QHighDpi::fromNativeLocalPosition(keyboard.keyboardRectangle(), &window);
#ifdef Q_OS_IOS
    // Where the keyboard would cover what is written, Qt raises the whole window, and tells the place in that.
    const qreal height = place.height();
#else
    // Android leaves bars and notch out of its height.
    const qreal height = window.height() - place.top();
#endif
    return keyboard.isVisible() && !place.isEmpty() ? std::max(0.0, height) : 0;
}

}  // namespace

ScreenEdges::ScreenEdges(QObject* parent)
    : QObject(parent) {
    connect(qGuiApp, &QGuiApplication::focusWindowChanged, this, &ScreenEdges::Follow);
    // Its place can be told after the word that it is there.
    connect(QGuiApplication::inputMethod(), &QInputMethod::visibleChanged, this, &ScreenEdges::Measure);
    connect(QGuiApplication::inputMethod(), &QInputMethod::keyboardRectangleChanged, this, &ScreenEdges::Measure);
    const auto windows = QGuiApplication::topLevelWindows();
    Follow(windows.isEmpty() ? nullptr : windows.constFirst());
}

void ScreenEdges::FillScreen([[maybe_unused]] QWindow& window) {
#if QT_VERSION >= QT_VERSION_CHECK(6, 9, 0) && (defined(Q_OS_ANDROID) || defined(Q_OS_IOS))
    window.setFlag(Qt::ExpandedClientAreaHint);
#elif defined(Q_OS_IOS)
    // Android's window stays between the bars, as Qt does not know their heights there before 6.9.
    window.setFlag(Qt::MaximizeUsingFullscreenGeometryHint);
#endif
#if QT_VERSION >= QT_VERSION_CHECK(6, 8, 0) && (defined(Q_OS_ANDROID) || defined(Q_OS_IOS))
    // The phone writes its clock in light letters then, which can be read in front of space.
    QGuiApplication::styleHints()->setColorScheme(Qt::ColorScheme::Dark);
#endif
}

void ScreenEdges::Follow(QWindow* window) {
    if (window == nullptr) {
        return;
    }
    if (window != m_window) {
        if (m_window != nullptr) {
            m_window->disconnect(this);
        }
        m_window = window;
        connect(window, &QWindow::widthChanged, this, &ScreenEdges::Measure);
        connect(window, &QWindow::heightChanged, this, &ScreenEdges::Measure);
#if QT_VERSION >= QT_VERSION_CHECK(6, 9, 0)
        connect(window, &QWindow::safeAreaMarginsChanged, this, &ScreenEdges::Measure);
#endif
    }
    // It may fill the screen by now without having changed its size.
    Measure();
}

void ScreenEdges::Measure() {
    if (m_window == nullptr || m_window->handle() == nullptr) {
        return;
    }
    QMargins margins = QHighDpi::fromNativePixels(m_window->handle()->safeAreaMargins(), m_window.data());
    if (margins.bottom() > kHighestBar) {
        // Android 9 and 10 count the keyboard among the bars.
        margins.setBottom(m_margins.bottom());
    }
    const qreal keyboard = KeyboardOver(*m_window);
    if (m_margins != margins || m_keyboard != keyboard) {
        m_margins = margins;
        m_keyboard = keyboard;
        emit Changed();
    }
}

}  // namespace zorna

#include "moc_ScreenEdges.cpp"
