#pragma once

#include <memory>

#include "core/time/Waits.h"

class QTimer;

namespace zorna {

/// The device's time as it was at the start of the app, running on evenly: whoever sets the device's clock meanwhile
/// changes nothing here. The event loop wakes it when the next action is due.
class QtClock final : public Clock {
public:
    QtClock();
    ~QtClock() override;

    TimePoint UtcNow() const override;
    Subscription After(Milliseconds delay, std::function<void()> action) override;

private:
    void WaitForNext();
    void RunNext();

    TimePoint m_deviceStart;
    Waits m_waits;
    std::unique_ptr<QTimer> m_timer;
};

}  // namespace zorna
