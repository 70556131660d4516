#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace zorna {

enum class PanelEnum : std::int32_t;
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
/// The scene that is up makes way for another.
struct OnSceneUnloading {};
struct OnSceneLoaded {
    Scene LoadedScene{};
};

/// All game data have been read; what refreshes them may begin.
struct StaticDataLoaded {};
struct StaticDataDiscarded {};
struct StartBackgroundTasks {};
struct StopBackgroundTasks {};

/// The player asks to leave the lobby's account.
struct SignOutRequestedSignal {
    PanelEnum Panel{};
};
/// A fleet has founded a colony.
struct NewPlanetColonizedSignal {};

/// Panels are about to open. A subscriber may keep them closed.
struct OpeningPanel {
    std::vector<PanelEnum> Targets;
    bool IsFirstPanel = false;
    mutable bool Cancel = false;
};
struct PanelOpened {
    std::vector<PanelEnum> Targets;
    bool IsFirstPanel = false;
};

/// A game session was created.
struct SignedIn {
    std::string AccountGroup;
};
/// The player leaves the game: models are cleared, requests are cancelled.
struct SigningOut {};
/// The lobby is being loaded.
struct SignedOut {};
/// The game scene has everything that it needs.
struct AllDataLoaded {
    std::int64_t PlayerId = 0;
};

}  // namespace zorna
