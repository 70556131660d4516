#include "ui/kit/theme/ScreenEdges.h"

#include <private/qhighdpiscaling_p.h>
#include <qpa/qplatformwindow.h>
#include <QGuiApplication>
#include <QStyleHints>
#include <QWindow>

namespace zorna {
namespace {

/// No bar is higher than this, in points.
constexpr int kHighestBar = 100;

}  // namespace

ScreenEdges::ScreenEdges(QObject* parent)
    : QObject(parent) {
    connect(qGuiApp, &QGuiApplication::focusWindowChanged, this, &ScreenEdges::Follow);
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
    if (m_margins != margins) {
        m_margins = margins;
        emit Changed();
    }
}

}  // namespace zorna

#include "moc_ScreenEdges.cpp"
