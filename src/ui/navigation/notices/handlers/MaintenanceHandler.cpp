#include "ui/navigation/notices/handlers/MaintenanceHandler.h"

#include "core/enums/PanelEnum.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/scenes/ZornaCanvas.h"

namespace zorna {
namespace {

bool IsMaintenance(const ApiResponse& response) {
    return response.Code() == 502 || response.Code() == 503 || response.Payload().starts_with("<html>");
}

}  // namespace

MaintenanceHandler::MaintenanceHandler(const ZornaCanvas& canvas, IPanelControl& panelControl)
    : FailureHandler(IsMaintenance)
    , m_canvas(canvas)
    , m_panelControl(panelControl) {}

void MaintenanceHandler::React(const ApiResponse&) {
    m_panelControl.GoTo(PanelEnum::General_Maintenance);
    m_canvas.ToggleLoadingScreen(false);
}

}  // namespace zorna
