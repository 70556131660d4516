#pragma once

#include <memory>

#include "core/time/Waits.h"

class QTimer;

namespace zorna {

/// The device's clock. The event loop wakes it when the next action is due.
class QtClock final : public Clock {
public:
    QtClock();
    ~QtClock() override;

    TimePoint UtcNow() const override;
    Subscription After(Milliseconds delay, std::function<void()> action) override;

private:
    void WaitForNext();
    void RunNext();

    Waits m_waits;
    std::unique_ptr<QTimer> m_timer;
};

}  // namespace zorna
