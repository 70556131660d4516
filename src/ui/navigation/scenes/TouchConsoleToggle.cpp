#include "ui/navigation/scenes/TouchConsoleToggle.h"

#include <QQuickWindow>
#include <algorithm>

#include "core/time/Clock.h"
#include "shell/logging/RecentLines.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr int kTouchCount = 3;
constexpr Milliseconds kTouchLength = 1s;

}  // namespace

void TouchConsoleToggle::OnEnabled() { window()->installEventFilter(this); }

bool TouchConsoleToggle::eventFilter(QObject* watched, QEvent* event) {
    if (event->type() == QEvent::TouchCancel) {
        m_touch.Dispose();
    } else if (event->isPointerEvent() && dynamic_cast<QTouchEvent*>(event) != nullptr) {
        const auto& points = static_cast<QTouchEvent*>(event)->points();
        const auto is = [](QEventPoint::State state) {
            return [state](const QEventPoint& point) { return point.state() == state; };
        };
        if (points.size() < kTouchCount || std::ranges::any_of(points, is(QEventPoint::Released))) {
            m_touch.Dispose();
        } else if (std::ranges::any_of(points, is(QEventPoint::Pressed))) {
            m_touch = Subscription(Clock::Current().After(kTouchLength, [this] { ToggleLogWindow(); }));
        }
    }
    return Component::eventFilter(watched, event);
}

void TouchConsoleToggle::ToggleLogWindow() const {
    if (m_console != nullptr && RecentLines::FindCurrent() != nullptr) {
        m_console->setVisible(!m_console->isVisible());
    }
}

}  // namespace zorna

#include "moc_TouchConsoleToggle.cpp"
