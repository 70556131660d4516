#pragma once

#include <cstdint>
#include <string>

namespace zorna {

enum class Scene;

/// The app lost the focus, quits, or goes back to the lobby.
struct ApplicationHaltSignal {};
/// The app has just started, or has the focus again.
struct ApplicationResumedSignal {};

/// Another environment is in force.
struct ConfigurationChangedSignal {};
struct ConnectivityChanged {
    bool Connected = false;
};

struct OnSceneLoading {
    Scene LoadingScene{};
};

/// A game session was created.
struct SignedIn {
    std::string AccountGroup;
};
/// The player leaves the game: models are cleared, requests are cancelled.
struct SigningOut {};
/// The lobby is on its way.
struct SignedOut {};
/// The game scene has everything that it needs.
struct AllDataLoaded {
    std::int64_t PlayerId = 0;
};

}  // namespace zorna
