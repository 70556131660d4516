#pragma once

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "api/requests/OrdersAsShown.h"

namespace zorna {

enum class PlayerClassTypes : std::int32_t;

class PlanetController;
class PlayerController;
class PlayerEndpoints;
class PlayerModel;
struct CharacterClassModel;
struct ClassActivation;
struct ClassActivationsResponse;
struct PlayerUpdateResponse;

/// Switches the player's class.
class ClassController final : public Controller {
public:
    ClassController(ICancellationTokenFactory& tokens, PlayerEndpoints& api, CharacterClassModel& model,
        const PlayerModel& player, PlayerController& players, PlanetController& planets);

    /// Reads which classes the player can switch to, and at what price.
    Observable<ClassActivationsResponse> UpdateClassActivationMethods();
    /// Switches to a class, or puts it down when the player has it, only as he has seen it offered. When the result
    /// comes, what that changes is known.
    Observable<PlayerUpdateResponse> ActivateClass(const ClassActivation& shown);

private:
    /// `Unknown` puts down the class that the player has.
    void Activate(PlayerClassTypes classId, const Subject<PlayerUpdateResponse>& result);

    PlayerEndpoints& m_api;
    CharacterClassModel& m_model;
    const PlayerModel& m_player;
    PlayerController& m_players;
    PlanetController& m_planets;
    AnswersInOrder m_answers;
    OrdersAsShown m_orders;
};

}  // namespace zorna
