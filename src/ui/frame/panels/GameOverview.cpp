#include "ui/frame/panels/GameOverview.h"

#include "core/enums/panels/LifeformsPanels.h"
#include "ui/frame/header/IGameNews.h"
#include "ui/frame/sheet/Footer.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/drawer/Drawer.h"
#include "ui/navigation/panels/ViewPlace.h"

namespace zorna {
namespace {

bool NeedsLifeform(ButtonType type) {
    return type == ButtonType::MENU_LIFEFORMS || type == ButtonType::MENU_LF_RESEARCH;
}

}  // namespace

bool GameOverview::SimpleButtonPressHandler(ButtonType type) {
    if (HeaderPanel::SimpleButtonPressHandler(type)) {
        return true;
    }
    if (type == ButtonType::GH_LEFTMENU) {
        OnLeftSideMenuClicked();
        return true;
    }
    const PanelConfig* screen = m_screens->Find(type);
    if (screen == nullptr) {
        return false;
    }
    const bool hasToChoose = NeedsLifeform(type) && m_news->LifeOnPlanet().Value() != PlanetLife::Present;
    Panels().GoTo(hasToChoose ? Game_HomePlanet_Overview_Lifeforms : screen->Type);
    if (type == ButtonType::MENU_HOME) {
        m_footer->State = ContainerState::Closed;
    } else if (type == ButtonType::MENU_FLEET && m_footer->RestsHalfOpen()) {
        m_footer->State = ContainerState::Half;
    }
    return true;
}

void GameOverview::OnLeftSideMenuClicked() {
    if (auto* menu = dynamic_cast<Drawer*>(m_sideMenu->Make())) {
        menu->Open();
    }
}

}  // namespace zorna

#include "moc_GameOverview.cpp"
