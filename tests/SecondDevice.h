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
    /// Starts a device that talks to the same server.
    explicit SecondDevice(PracticeClient& first);
    SecondDevice(const SecondDevice&) = delete;
    SecondDevice& operator=(const SecondDevice&) = delete;
    ~SecondDevice();

    void Tap(const std::string& words) { Do("tap", words); }
    /// Taps a button that shows only a sign, by its accessible name.
    void TapNamed(const std::string& key) { Do("named", key); }
    /// Types into the field that has the focus.
    void Type(const std::string& text) { Do("type", text); }
    void PressReturn() { Do("send", "."); }
    void Await(const std::string& words) { Do("await", words); }
    /// Lets time pass on that device.
    void Advance(std::chrono::seconds time) { Do("advance", std::to_string(time.count())); }

    /// Runs the second device, if this process was started as one.
    static std::optional<int> Main();

private:
    void Do(const std::string& what, const std::string& with);

    PracticeClient& m_first;
    QProcess m_process;
};

}  // namespace zorna
