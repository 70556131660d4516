#include "app/connections/GalaxyWindow.h"

#include "core/enums/PanelEnum.h"
#include "galaxy/controllers/SystemBrowser.h"
#include "galaxy/models/GalaxyViewModel.h"
#include "shell/dialogs/INavigation.h"

namespace zorna {

void GalaxyWindow::Show(const Coordinate& place) {
    m_view.Found = place;
    m_browser.GoTo(place);
    m_navigation.GoTo(PanelEnum::Game_GalaxyOverview_Overview);
}

}  // namespace zorna
