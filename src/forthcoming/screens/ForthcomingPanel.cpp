#include "forthcoming/screens/ForthcomingPanel.h"

#include "ui/frame/panels/ScreenSigns.h"

namespace zorna {

void ForthcomingPanel::UpdateHeader(BaseHeader& header) {
    if (GameHeader() == nullptr) {
        header.ToggleTitle(true);
        header.ToggleBackButton(true);
    } else if (Option() == DisplayOption::FullScreen) {
        EnableBasicHeader(ButtonType::MENU_HOME);
    } else {
        EnableGameHeader(ButtonType::None);
    }
    if (const ScreenSign* sign = SignOf(GetPanelType())) {
        header.TitleTextField()->Localize(std::string(sign->TextKey));
    }
}

}  // namespace zorna

#include "moc_ForthcomingPanel.cpp"
