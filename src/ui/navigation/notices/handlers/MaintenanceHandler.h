#pragma once

#include "ui/navigation/notices/handlers/FailureHandler.h"

namespace zorna {

class IPanelControl;
class ZornaCanvas;

/// The lobby is being worked on, whatever stands in for it answers.
class MaintenanceHandler final : public FailureHandler {
public:
    MaintenanceHandler(const ZornaCanvas& canvas, IPanelControl& panelControl);

private:
    void React(const ApiResponse& response) override;

    const ZornaCanvas& m_canvas;
    IPanelControl& m_panelControl;
};

}  // namespace zorna
