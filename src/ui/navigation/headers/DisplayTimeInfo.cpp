#include "ui/navigation/headers/DisplayTimeInfo.h"

#include <QDateTime>

#include "core/time/Clock.h"

namespace zorna {

void DisplayTimeInfo::OnEnabled() {
    Show();
    const auto period = m_displaySeconds ? std::chrono::seconds(1) : std::chrono::seconds(60);
    const auto untilNext = period - Clock::Current().UtcNow().time_since_epoch() % period;
    Timer(std::chrono::duration_cast<Milliseconds>(untilNext), period)
        .Subscribe([this](std::int64_t) { Show(); })
        .WhileEnabled(this);
}

void DisplayTimeInfo::Show() {
    const auto now = QDateTime::fromMSecsSinceEpoch(Clock::Current().UtcNow().time_since_epoch().count());
    m_localTime->SetText(now.toString(m_displaySeconds ? "HH:mm:ss" : "HH:mm").toStdString());
}

}  // namespace zorna

#include "moc_DisplayTimeInfo.cpp"
