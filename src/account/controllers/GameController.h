#pragma once

#include "api/records/GameVersion.h"
#include "api/requests/Controller.h"

namespace zorna {

class ApplicationEvent;
class IGameInstallationProvider;
class ILocalizationProvider;
class StaticEndpointController;
class SystemEndpoints;
class UserController;
struct GameModel;

/// The requests that belong to the game as a whole.
class GameController final : public Controller {
public:
    GameController(ICancellationTokenFactory& tokens, SystemEndpoints& api, const ILocalizationProvider& localization,
        UserController& userController, GameModel& gameModel, IGameInstallationProvider& installation,
        StaticEndpointController& staticData, const ApplicationEvent& applicationEvent);

    /// The token that the next write needs. A pause can outlast it, so each return to the app fetches a new one.
    Task<SuccessOrError<>> GetApiSecurityTokenAsync(std::stop_token token);
    /// Asks the server for its version only once; from then on the model knows it.
    Task<SuccessOrError<GameVersion>> GetGameVersionAsync(std::stop_token token);
    /// Reads the version again while the player plays: attacks may be blocked for a while, and there may be new static
    /// data.
    Task<> UpdateGameVersionAsync(std::stop_token token);
    Observable<SuccessOrError<>> SubmitFeedback(const std::string& text, const std::string& type);

private:
    Task<SuccessOrError<GameVersion>> ReadGameVersionAsync(std::stop_token token);

    SystemEndpoints& m_api;
    const ILocalizationProvider& m_localizationProvider;
    UserController& m_userController;
    GameModel& m_gameModel;
    IGameInstallationProvider& m_installationProvider;
    StaticEndpointController& m_staticData;
    bool m_isStaticDataOld = false;
};

}  // namespace zorna
