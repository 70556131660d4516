#pragma once

#include <QTimer>

#include "tests/ClientTest.h"

namespace zorna {

/// Every answer takes three seconds, which pass only while the player waits for something.
struct SlowServer : ClientTest {
    void SlowDown() { m_slow = Slow(); }
    void Wait(const std::string& what, const std::function<bool()>& condition) {
        constexpr std::chrono::seconds kAnswer(3);
        QTimer answers;
        answers.callOnTimeout([=, this] {
            if (Server.Waiting() > 0 && !Server.IsWorking()) {
                PassTime(kAnswer);
                Server.Release(std::exchange(m_slow, Slow()));
            }
        });
        answers.start(50);
        Await(what, condition);
    }

private:
    int Slow() { return Server.Disturb({.Times = 10000, .Hold = true}); }

    int m_slow = 0;
};

}  // namespace zorna
