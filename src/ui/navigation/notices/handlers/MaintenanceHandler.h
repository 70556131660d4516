#pragma once

#include "ui/navigation/notices/handlers/FailureHandler.h"

namespace zorna {

class IPanelControl;
class ZornaCanvas;

/// Opens the maintenance screen when something else answers in place of the lobby, as it does while the lobby is being
/// worked on.
class MaintenanceHandler final : public FailureHandler {
public:
    MaintenanceHandler(const ZornaCanvas& canvas, IPanelControl& panelControl);

private:
    void React(const ApiResponse& response) override;

    const ZornaCanvas& m_canvas;
    IPanelControl& m_panelControl;
};

}  // namespace zorna
