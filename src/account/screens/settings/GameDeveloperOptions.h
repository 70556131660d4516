#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class MainCanvasController;
class ToggleButton;

/// For whoever tries the app: which screen this is, and the log.
class GameDeveloperOptions : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::ToggleButton* debugOverlay MEMBER m_debugOverlayToggle)
    Q_PROPERTY(zorna::ToggleButton* debugConsole MEMBER m_debugConsoleToggle)

public:
    void UpdateHeader(BaseHeader& header) override;

protected:
    void OnCreated() override;

private:
    Service<const MainCanvasController> m_mainCanvasController{this};
    ToggleButton* m_debugOverlayToggle = nullptr;
    ToggleButton* m_debugConsoleToggle = nullptr;
    Lifetime m_lifetime;
};

}  // namespace zorna
