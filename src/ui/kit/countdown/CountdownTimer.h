#pragma once

#include "core/time/Clock.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

/// Counts the time that is left down in a label and says once when it is over. All countdowns in sight share one tick a
/// second. `Countdown` is the label with its timer.
class CountdownTimer : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* text MEMBER m_text)
    /// The end of the countdown by the server's clock.
    Q_PROPERTY(zorna::TimePoint end READ End WRITE CountTo)
    /// Whether it tells of its end also while nobody sees it.
    Q_PROPERTY(TimerInitializer timerInitializer MEMBER m_timerInitializer)
    Q_PROPERTY(bool stopTimerOnFinish MEMBER m_stopTimerOnFinish)
    Q_PROPERTY(QString finishedTimerLocKey MEMBER FinishedTimerLocKey)
    Q_PROPERTY(QString activeTimerLocKey MEMBER ActiveTimerLocKey)

public:
    enum TimerInitializer { AtCreation, WhenEnabled };
    Q_ENUM(TimerInitializer)

    void CountTo(TimePoint end);
    /// Sets a function that gives the time that is left. It is asked each second.
    void SetRemainingProvider(std::function<Milliseconds()> remaining);
    /// Stops counting. The label stays as it is.
    void RemoveTimer();

    /// The key of the text when the time is over.
    QString FinishedTimerLocKey = "ConstructionItem.Finished";
    /// The text around the time, such as "New tasks in {0}"; without one the time stands alone.
    QString ActiveTimerLocKey;

signals:
    /// The time is over. This is told once in the timer's life, whatever it counts afterwards.
    void Finished();

protected:
    void OnCreated() override;
    void OnEnabled() override { Run(); }
    void OnDisabled() override { Run(); }

private:
    TimePoint End() const { return m_end.value_or(TimePoint()); }
    void Count(std::function<Milliseconds()> remaining);
    void Run();
    void WaitForEnd();
    void UpdateTimer();
    void Finish();

    LocalizedTextField* m_text = nullptr;
    TimerInitializer m_timerInitializer = AtCreation;
    bool m_stopTimerOnFinish = false;
    bool m_wasFinishedTimerActionInvoked = false;
    std::optional<TimePoint> m_end;
    std::function<Milliseconds()> m_remainingProvider;
    Subscription m_running;
};

}  // namespace zorna
