#include "forthcoming/screens/ForthcomingPanel.h"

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
    header.TitleTextField()->Localize(std::string(Place().Sign.TextKey));
}

}  // namespace zorna

#include "moc_ForthcomingPanel.cpp"
