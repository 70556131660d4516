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
    m_localTime->SetText(now.toString("HH:mm").toStdString());
    constexpr Milliseconds kMinute = std::chrono::minutes(1);
    m_next = Clock::Current().After(kMinute - sinceEpoch % kMinute, [this] { Show(); });
}

}  // namespace zorna

#include "moc_DisplayTimeInfo.cpp"
