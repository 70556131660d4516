#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

/// The root of a scene: under it stand the screens, what covers them, and the cover while data load.
class ZornaCanvas : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* mainContent MEMBER m_mainContentTransform)
    Q_PROPERTY(QQuickItem* loadingScreen MEMBER m_loadingScreen)
    Q_CLASSINFO("Optional", "console debugScreen")
    Q_PROPERTY(QQuickItem* debugScreen MEMBER m_debugScreen)
    Q_PROPERTY(QQuickItem* console MEMBER m_console)

public:
    void ToggleLoadingScreen(bool isLoadingScreenShown) const { Toggle(m_loadingScreen, isLoadingScreenShown); }
    void ToggleDebugScreen(bool isDebugScreenShown) const { Toggle(m_debugScreen, isDebugScreenShown); }
    /// The window with the log. It can be shown and hidden by several ways.
    QQuickItem* Console() const { return m_console; }

protected:
    /// Shows or hides a part of the scene, if the scene has that part.
    static void Toggle(QQuickItem* part, bool isShown);
    void ShowMainContent() const { Toggle(m_mainContentTransform, true); }
    bool IsLoadingScreenShown() const { return m_loadingScreen != nullptr && m_loadingScreen->isVisible(); }

private:
    QQuickItem* m_mainContentTransform = nullptr;
    QQuickItem* m_loadingScreen = nullptr;
    QQuickItem* m_debugScreen = nullptr;
    QQuickItem* m_console = nullptr;
};

}  // namespace zorna
