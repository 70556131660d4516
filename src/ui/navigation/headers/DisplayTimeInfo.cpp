#include "ui/navigation/headers/DisplayTimeInfo.h"

#include <QDateTime>

#include "core/time/ApplicationEvent.h"
#include "core/time/Clock.h"

namespace zorna {

void DisplayTimeInfo::OnEnabled() {
    Show();
    // No wait goes on while the device sleeps.
    if (const auto* device = ApplicationEvent::FindCurrent()) {
        device->OnApplicationResumed().Subscribe([this](Unit) { Show(); }).WhileEnabled(this);
    }
}

void DisplayTimeInfo::Show() {
    const auto sinceEpoch = Clock::Current().UtcNow().time_since_epoch();
    const auto now = QDateTime::fromMSecsSinceEpoch(sinceEpoch.count());
    m_localTime->SetText(now.toString(m_displaySeconds ? "HH:mm:ss" : "HH:mm").toStdString());
    const Milliseconds period = m_displaySeconds ? std::chrono::seconds(1) : std::chrono::seconds(60);
    m_next = Clock::Current().After(period - sinceEpoch % period, [this] { Show(); });
}

}  // namespace zorna

#include "moc_DisplayTimeInfo.cpp"
