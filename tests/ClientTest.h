#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/results/Localizable.h"
#include "core/time/Clock.h"
#include "practice/tests/TestFolder.h"
#include "tests/PracticeClient.h"

namespace zorna {

/// The running client, and a player who reads the screen and presses what is in sight.
class ClientTest : public testing::Test, protected PracticeClient {
protected:
    ClientTest()
        : ClientTest(std::make_unique<practice::TestFolder>()) {}
    void TearDown() override;

    /// Starts the app anew and waits for the lobby's first screen.
    void Start();

    // Texts by their keys
    void AwaitText(const Localizable& text);
    bool Sees(const Localizable& text);
    void Press(const Localizable& text);

    // What stands there in no language
    void AwaitWord(const std::string& text);
    /// Once it is in sight.
    void Tap(const std::string& text);
    enum class Among { First, Last };
    /// A button that shows only a sign and is called so.
    void TapNamed(const std::string& key, Among several = Among::Last);

    /// The requests that reached the servers since the last call, as "GET player/me".
    std::vector<std::string> Sent();
    /// Lets the client run until a request has reached a server whose line, such as "GET player/me", ends like this.
    void AwaitRequest(const std::string& ending);
    /// Something else needs the player's attention while the server thinks about a request that the action leads to.
    void LookAwayDuring(const std::string& path, const std::function<void()>& action);
    /// From now on it is later by that much. Nothing that waits for its time hears of it.
    void LetPass(Milliseconds time);

private:
    explicit ClientTest(std::unique_ptr<practice::TestFolder> device)
        : PracticeClient(device->Path)
        , m_device(std::move(device)) {}

    std::unique_ptr<practice::TestFolder> m_device;
    std::unique_ptr<Clock> m_later;
};

}  // namespace zorna
