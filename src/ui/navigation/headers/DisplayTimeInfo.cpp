#include "ui/navigation/headers/DisplayTimeInfo.h"

#include <QDateTime>

#include "core/time/WhenDue.h"

namespace zorna {

void DisplayTimeInfo::Show() {
    const auto sinceEpoch = Clock::Current().UtcNow().time_since_epoch();
    const auto now = QDateTime::fromMSecsSinceEpoch(sinceEpoch.count());
    m_localTime->SetText(now.toString("HH:mm").toStdString());
    constexpr Milliseconds kMinute = std::chrono::minutes(1);
    m_next = WhenDue(kMinute - sinceEpoch % kMinute).Subscribe([this](Unit) { Show(); });
}

}  // namespace zorna

#include "moc_DisplayTimeInfo.cpp"
