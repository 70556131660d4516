#pragma once

#include <QQmlEngine>
#include <QQuickWindow>

#include "core/container/Container.h"

namespace zorna {

class INetworkReachability;
class SceneContent;

/// The running client: its window and everything behind it.
class App {
public:
    /// Shows the splash. A test can give its own `network` in place of the device's.
    explicit App(INetworkReachability* network = nullptr);
    App(const App&) = delete;
    App& operator=(const App&) = delete;
    ~App();

    /// The player closes the app: what he has chosen last still goes out.
    void Leave();

    QQuickWindow& Window() { return m_window; }
    Container& Services() { return m_services; }

private:
    /// Settings that the engine reads only once, when it is made.
    struct EngineSettings {
        EngineSettings();
    };

    void FollowPlatform();

    QQuickWindow m_window;
    EngineSettings m_engineSettings;
    QQmlEngine m_engine;
    Container m_services;
};

}  // namespace zorna
