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

    /// What can be switched, and for what.
    Observable<ClassActivationsResponse> UpdateClassActivationMethods();
    /// `Unknown` puts down the class that the player has. What that changes is known before the result.
    Observable<PlayerUpdateResponse> ActivateClass(PlayerClassTypes classId);
    /// For no other price than the one that was shown.
    Observable<PlayerUpdateResponse> ActivateClass(const ClassActivation& shown);

private:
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
