#pragma once

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "core/enums/Classes.h"

namespace zorna {

class PlanetController;
class PlayerController;
class PlayerModel;
class ZornaApiService;
struct CharacterClassModel;
struct ClassActivationsResponse;
struct PlayerUpdateResponse;

/// Switches the player's class.
class ClassController final : public Controller {
public:
    ClassController(ICancellationTokenFactory& tokens, ZornaApiService& api, CharacterClassModel& model,
        const PlayerModel& player, PlayerController& players, PlanetController& planets)
        : Controller(tokens)
        , m_api(api)
        , m_model(model)
        , m_player(player)
        , m_players(players)
        , m_planets(planets) {}

    /// What can be switched, and for what.
    Observable<ClassActivationsResponse> UpdateClassActivationMethods();
    /// `Unknown` puts down the class that the player has. What that changes is known before the result.
    Observable<PlayerUpdateResponse> ActivateClass(PlayerClassTypes classId);

private:
    ZornaApiService& m_api;
    CharacterClassModel& m_model;
    const PlayerModel& m_player;
    PlayerController& m_players;
    PlanetController& m_planets;
    AnswersInOrder m_answers;
};

}  // namespace zorna
