#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <functional>

#include "app/App.h"
#include "core/enums/App.h"
#include "core/results/Localizable.h"
#include "core/time/Clock.h"
#include "practice/PracticeServer.h"
#include "practice/World.h"
#include "practice/tests/TestFolder.h"
#include "ui/kit/components/Injects.h"

namespace zorna {

/// The whole client on a device of its own, the practice server that it talks to, and a player who reads the screen and
/// presses what is in sight.
class ClientTest : public testing::Test {
protected:
    ClientTest();
    ~ClientTest() override;

    /// Starts the app anew, over what the device keeps.
    void Open();
    /// The same, and waits for the lobby's first screen.
    void Start();
    void SignIn();
    /// Enters the game of the player's first account, as the lobby does it, and returns when its scene is up.
    void Play();
    void PlayUntilLoaded();
    void AwaitGame();

    /// Lets the client run until the condition holds; after half a minute the test fails.
    void Await(const std::string& what, const std::function<bool()>& condition);
    void AwaitScene(Scene scene);
    // Texts by their keys
    void AwaitText(const Localizable& text);
    bool Sees(const Localizable& text);
    void Press(const Localizable& text);

    /// A service of the scene that is up.
    template <class T>
    T& Get() {
        return SceneServices::Current().Services().Get<T>();
    }
    /// The requests that reached the servers since the last call, as "GET player/me".
    std::vector<std::string> Sent();
    /// From now on it is later by that much. Nothing that waits for its time hears of it.
    void LetPass(Milliseconds time);

    practice::TestFolder Folder;
    practice::PracticeServer Server{Folder.Path};
    std::unique_ptr<Clock> Later;
    std::unique_ptr<App> Client;
};

}  // namespace zorna
