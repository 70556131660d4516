#pragma once

#include "ui/navigation/notices/handlers/FailureHandler.h"

namespace zorna {

class INavigation;
class PlayerController;

/// Tells the player that vacation mode closes most of the game: he may end that mode or go home.
class VacationModeHandler final : public FailureHandler {
public:
    VacationModeHandler(INavigation& navigation, PlayerController& playerController)
        : FailureHandler(ApiResponseExtensions::IsPlayerInVacationMode)
        , m_navigation(navigation)
        , m_playerController(playerController) {}

private:
    void React(const ApiResponse& response) override;

    INavigation& m_navigation;
    PlayerController& m_playerController;
};

}  // namespace zorna
