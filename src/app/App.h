#pragma once

#include <QQmlEngine>
#include <QQuickWindow>
#include <memory>

#include "core/container/Container.h"

namespace zorna {

class SceneContent;

/// The running client: its window and everything behind it.
class App {
public:
    App();
    App(const App&) = delete;
    App& operator=(const App&) = delete;
    ~App();

    QQuickWindow& Window() { return m_window; }
    Container& Services() { return m_services; }

private:
    QQuickWindow m_window;
    QQmlEngine m_engine;
    Container m_services;
    SceneContent& m_scenes;
};

}  // namespace zorna
