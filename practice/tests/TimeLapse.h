#pragma once

#include <QDeadlineTimer>
#include <QTimer>
#include <functional>

#include "core/time/ManualClock.h"
#include "practice/steering/Steering.h"

namespace zorna::practice {

/// While it lives, a client's time runs on, much faster than ours, whenever nobody works on its requests. So minutes
/// pass at once, and no answer counts as lost only because the machine is busy.
class TimeLapse {
public:
    /// `isAsking` says whether requests of the client have no answer yet. What is on its way for a whole second is
    /// lost.
    TimeLapse(ManualClock& time, const Steering& server, std::function<bool()> isAsking,
        Milliseconds step = std::chrono::seconds(1)) {
        m_steps.callOnTimeout([this, &time, &server, step, isAsking = std::move(isAsking)] {
            const bool isWorking = server.IsWorking();
            const bool isOnItsWay = server.Waiting() == 0 && isAsking();
            if (isWorking || !isOnItsWay) {
                m_patience.setRemainingTime(1000);
            }
            if (!isWorking && (!isOnItsWay || m_patience.hasExpired())) {
                time.Advance(step);
            }
        });
        m_steps.start(std::chrono::milliseconds(50));
    }

private:
    QTimer m_steps;
    QDeadlineTimer m_patience{1000};
};

}  // namespace zorna::practice
