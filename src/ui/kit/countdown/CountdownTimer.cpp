#include "ui/kit/countdown/CountdownTimer.h"

#include "core/formatting/Dates.h"
#include "core/time/EverySecond.h"
#include "core/time/ServerDateTime.h"
#include "core/time/WhenDue.h"

namespace zorna {

void CountdownTimer::CountTo(TimePoint end) {
    m_end = end;
    // The millisecond makes it over as soon as its end has come, not only after it.
    Count([last = end - Milliseconds(1)] { return last - ServerDateTime::UtcNow(); });
}

void CountdownTimer::SetRemainingProvider(std::function<Milliseconds()> remaining) {
    m_end.reset();
    Count(std::move(remaining));
}

void CountdownTimer::Count(std::function<Milliseconds()> remaining) {
    m_remainingProvider = std::move(remaining);
    if (isComponentComplete()) {
        Run();
    }
}

void CountdownTimer::RemoveTimer() {
    m_remainingProvider = nullptr;
    m_running.Dispose();
}

void CountdownTimer::OnCreated() {
    if (!isVisible()) {
        Run();
    }
}

void CountdownTimer::Run() {
    m_running.Dispose();
    if (!m_remainingProvider) {
        return;
    }
    if (IsEnabledInHierarchy()) {
        m_running = EverySecond().Subscribe([this](Unit) { UpdateTimer(); });
    } else if (m_timerInitializer == AtCreation && !m_wasFinishedTimerActionInvoked) {
        WaitForEnd();
    }
    UpdateTimer();
}

void CountdownTimer::WaitForEnd() {
    const Milliseconds untilOver = std::max(m_remainingProvider(), Milliseconds::zero()) + Milliseconds(1);
    m_running = WhenDue(untilOver).Subscribe([this](Unit) { Run(); });
}

void CountdownTimer::UpdateTimer() {
    const Milliseconds remaining = m_remainingProvider();
    if (remaining < Milliseconds::zero()) {
        Finish();
        return;
    }
    // The last second is shown until it is over.
    const std::string time = FormatTimeSpan(std::chrono::ceil<std::chrono::seconds>(remaining));
    if (ActiveTimerLocKey.isEmpty()) {
        m_text->SetText(time);
    } else {
        m_text->Localize(ActiveTimerLocKey.toStdString(), {time});
    }
}

void CountdownTimer::Finish() {
    m_text->Localize(FinishedTimerLocKey.toStdString());
    // With a fixed end, nothing begins anew.
    if (m_stopTimerOnFinish || m_end) {
        m_running.Dispose();
    }
    if (!std::exchange(m_wasFinishedTimerActionInvoked, true)) {
        emit Finished();
    }
}

}  // namespace zorna

#include "moc_CountdownTimer.cpp"
