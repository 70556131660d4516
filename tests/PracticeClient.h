#pragma once

#include <functional>

#include "app/App.h"
#include "core/tests/Patience.h"
#include "practice/PracticeServer.h"
#include "practice/World.h"
#include "ui/kit/components/SceneServices.h"

namespace zorna {

enum class Scene;

/// The whole client on a device of its own, and the practice server that it talks to.
class PracticeClient {
public:
    /// This folder holds what the device keeps.
    explicit PracticeClient(const std::filesystem::path& folder);
    PracticeClient(const PracticeClient&) = delete;
    PracticeClient& operator=(const PracticeClient&) = delete;
    ~PracticeClient();

    /// Uses the servers at these addresses from the next start on.
    void Connect(const practice::Addresses& at);
    /// Starts the app anew, over what the device keeps.
    void Open();
    void Close();
    void SignIn(const std::string& email = "nova@example.org");
    /// Enters the game of the player's first account, as the lobby does it, and returns when its scene is up.
    void Play();
    /// Signs in somebody new and enters the game with his first account, on a server that guides newcomers.
    void PlayAnew();
    void AwaitGame();
    /// Goes from the lobby's first screen to the game's.
    void EnterGame(const std::string& email = "nova@example.org");
    /// Stops all refreshes, so that the game asks for nothing by itself.
    void StopRefreshing();

    /// Some requests have no answer yet.
    bool IsAsking() const;

    /// Lets the client run until the condition holds; throws after `kPatience`.
    void Await(const std::string& what, const std::function<bool()>& condition);
    void AwaitScene(Scene scene);

    /// A service of the scene that is up.
    template <class T>
    T& Get() {
        return SceneServices::Current().Services().Get<T>();
    }

    practice::PracticeServer Server;
    /// Stands in for the device's own network from the next start on.
    INetworkReachability* Network = nullptr;
    std::unique_ptr<App> Client;
};

}  // namespace zorna
