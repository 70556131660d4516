#include "ui/navigation/notices/handlers/VacationModeHandler.h"

#include "core/enums/PanelEnum.h"
#include "player/controllers/PlayerController.h"
#include "shell/dialogs/INavigation.h"

namespace zorna {

void VacationModeHandler::React(const ApiResponse&) {
    // Vacation mode may have begun on another device, so the player's data are read anew.
    m_playerController.UpdatePlayer();
    m_playerController.HandlePlayerOnVacation(
        [&navigation = m_navigation] { navigation.GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld); });
}

}  // namespace zorna
