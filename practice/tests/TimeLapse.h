#pragma once

#include <QTimer>

#include "core/time/ManualClock.h"
#include "practice/steering/Steering.h"

namespace zorna::practice {

/// While it lives, a client's time runs on, much faster than ours, whenever its server has nothing to do. So minutes
/// pass at once, and no answer counts as lost only because the machine is busy.
class TimeLapse {
public:
    TimeLapse(ManualClock& time, const Steering& server, Milliseconds step = std::chrono::seconds(1)) {
        m_steps.callOnTimeout([&time, &server, step] {
            if (!server.IsWorking()) {
                time.Advance(step);
            }
        });
        m_steps.start(std::chrono::milliseconds(50));
    }

private:
    QTimer m_steps;
};

}  // namespace zorna::practice
