#include "app/links/ViewAction.h"

#include <algorithm>

#include "app/links/DeepLink.h"
#include "core/enums/PanelEnum.h"
#include "core/formatting/Numbers.h"
#include "core/logging/ILogger.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

constexpr const char* kReportKey = "Deeplink.ViewAction";

/// Finds a panel by its name or its number.
PanelEnum PanelOf(const std::string& text) {
    const auto number = ParseWholeNumber(text);
    const auto isMeant = [number](PanelEnum panel) { return static_cast<std::int64_t>(panel) == number; };
    const auto panels = GetValues<PanelEnum>();
    const auto found = std::ranges::find_if(panels, isMeant);
    return number && found != panels.end() ? *found : ToEnum(text, PanelEnum::Unknown);
}

}  // namespace

void ViewAction::Execute(const DeepLink& link) {
    const PanelEnum panel = PanelOf(link.Parameter);
    if (panel != PanelEnum::Unknown) {
        m_panelControl.GoTo(panel);
    }
    if (panel == PanelEnum::Unknown || !m_panelControl.CurrentSubPanelType()->Contains(panel)) {
        m_logger.Information("[DeepLink] Failed opening {0}", {link.ToString()}, {{"error", kReportKey}});
    }
}

}  // namespace zorna
