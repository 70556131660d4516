#pragma once

#include <QProcess>
#include <chrono>
#include <optional>
#include <string>

namespace zorna {

class PracticeClient;

/// Another device of the player: a client in a process of its own, which taps what it is told. The first one goes on
/// meanwhile.
class SecondDevice {
public:
    /// It talks to the same server.
    explicit SecondDevice(PracticeClient& first);
    SecondDevice(const SecondDevice&) = delete;
    SecondDevice& operator=(const SecondDevice&) = delete;
    ~SecondDevice();

    void Tap(const std::string& words) { Do("tap", words); }
    /// A button that shows only a sign and is called so.
    void TapNamed(const std::string& key) { Do("named", key); }
    /// Into the field that has the focus.
    void Type(const std::string& text) { Do("type", text); }
    void PressReturn() { Do("send", "."); }
    void Await(const std::string& words) { Do("await", words); }
    /// Lets what waits there for its time go on.
    void Advance(std::chrono::seconds time) { Do("advance", std::to_string(time.count())); }

    /// What the other process runs, when it was started as one.
    static std::optional<int> Main();

private:
    void Do(const std::string& what, const std::string& with);

    PracticeClient& m_first;
    QProcess m_process;
};

}  // namespace zorna
