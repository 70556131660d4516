#pragma once

class QQuickItem;

namespace zorna {

class Container;

/// The services that live as long as the app, a topic each.
void InstallPlatform(Container& project);
void InstallLogging(Container& project);
void InstallConfiguration(Container& project);
void InstallTexts(Container& project);
void InstallContentUpdate(Container& project);
void InstallClients(Container& project);
void InstallReports(Container& project);
void InstallAccount(Container& project);
void InstallImages(Container& project);

/// The services that live as long as their scene.
void InstallRemoteImages(Container& services);
void InstallLobby(Container& services, QQuickItem& scene);
void InstallGame(Container& services, QQuickItem& scene);
/// Cancels the scene's web requests for good. Whoever waits for one goes on before the first service is destroyed.
void EndScene(Container& services);

// Parts of them
/// What both have.
void InstallScene(Container& services, QQuickItem& scene);
void InstallSignIn(Container& services);
void InstallGameServer(Container& services);

/// The start order of what acts by itself on other services of its scene.
inline constexpr int kWhenAllIsThere = 1000;

}  // namespace zorna
