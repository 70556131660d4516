#pragma once

#include "api/records/GameVersion.h"
#include "api/requests/Controller.h"

namespace zorna {

class ApplicationEvent;
class IGameInstallationProvider;
class ILocalizationProvider;
class SystemEndpoints;
class UserController;
struct GameModel;

/// The requests that belong to the game as a whole.
class GameController final : public Controller {
public:
    GameController(ICancellationTokenFactory& tokens, SystemEndpoints& api, const ILocalizationProvider& localization,
        UserController& userController, GameModel& gameModel, IGameInstallationProvider& installation,
        const ApplicationEvent& applicationEvent);

    /// The token that the next write needs. A pause can outlast it, so each return to the app fetches a new one.
    Task<SuccessOrError<>> GetApiSecurityTokenAsync(std::stop_token token);
    /// Asks the server once; from then on the model knows.
    Task<SuccessOrError<GameVersion>> GetGameVersionAsync(std::stop_token token);
    /// Attacks are blocked for a while, and may be while he plays. All else that the model knows stays.
    Task<> UpdateAttackBlockAsync(std::stop_token token);
    Observable<SuccessOrError<>> SubmitFeedback(const std::string& text, const std::string& type);

private:
    Task<SuccessOrError<GameVersion>> ReadGameVersionAsync(std::stop_token token);

    SystemEndpoints& m_api;
    const ILocalizationProvider& m_localizationProvider;
    UserController& m_userController;
    GameModel& m_gameModel;
    IGameInstallationProvider& m_installationProvider;
};

}  // namespace zorna
