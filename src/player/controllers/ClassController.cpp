#include "player/controllers/ClassController.h"

#include "api/endpoints/PlayerEndpoints.h"
#include "planet/controllers/PlanetController.h"
#include "player/controllers/PlayerController.h"
#include "player/controllers/PlayerUpdateResponse.h"
#include "player/models/CharacterClassModel.h"
#include "player/models/PlayerModel.h"
#include "player/records/ClassLock.h"

namespace zorna {

ClassController::ClassController(ICancellationTokenFactory& tokens, PlayerEndpoints& api, CharacterClassModel& model,
    const PlayerModel& player, PlayerController& players, PlanetController& planets)
    : Controller(tokens)
    , m_api(api)
    , m_model(model)
    , m_player(player)
    , m_players(players)
    , m_planets(planets)
    , m_orders(tokens, [this] { m_players.UpdatePlayer(); }) {}

Observable<ClassActivationsResponse> ClassController::UpdateClassActivationMethods() {
    return Request<ClassActivationsResponse>(
        [this](std::stop_token ct) { return m_api.GetClassActivationMethods(std::move(ct)); })
        .StoreNewest(m_answers, m_model.ClassActivations)
        .Execute();
}

Observable<PlayerUpdateResponse> ClassController::ActivateClass(const ClassActivation& shown) {
    return m_orders.Give<PlayerUpdateResponse>(
        "class", [this] { return UpdateClassActivationMethods(); }, CostsAsShown(shown, &ClassActivation::ClassId),
        [this, id = IsPutDown(shown.Actions) ? PlayerClassTypes::Unknown : shown.ClassId](const auto& result) {
            Activate(id, result);
        });
}

void ClassController::Activate(PlayerClassTypes classId, const Subject<PlayerUpdateResponse>& result) {
    Request<PlayerUpdateResponse>(
        [=, this](std::stop_token ct) { return m_api.ActivateCharacterClassAsync(classId, std::move(ct)); })
        .WithResponse<Success>(204, Then([this] {
            return std::tuple(
                m_players.UpdatePlayer(), m_planets.RefreshPlanetAndTechnologyData(), UpdateClassActivationMethods());
        }))
        // The offer that the player has seen is no longer true.
        .WithResponse<PlayerError::GameplayError>(
            409, Then([this] { return std::tuple(UpdateClassActivationMethods(), m_players.UpdatePlayer()); }))
        .OnDone([this](PlayerUpdateResponse& response) {
            NameClassLock<PlayerError::GameplayError>(response, m_model.ClassActivations.Value());
        })
        .RecognisedBy([this] { return m_players.UpdatePlayer(); },
            [=, this] {
                const auto wanted = classId == PlayerClassTypes::Unknown ? PlayerClassTypes::None : classId;
                return m_player.ClassType().Value() == wanted;
            })
        .Execute(result);
}

}  // namespace zorna
