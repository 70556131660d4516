#include "forthcoming/Controllers.h"

#include "api/requests/JsonBodies.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"

namespace zorna {

Observable<SuccessOrError<>> FleetController::UpdateFleetOperations() {
    return Fetch([this](std::stop_token ct) { return Api().GetFleetOperationsAsync(ct); }, FleetOperations);
}

Observable<SuccessOrError<>> PlanetController::UpdateBuildList() {
    return Fetch([this](std::stop_token ct) { return Api().GetBuildListsAsync(ct); }, BuildLists);
}

Observable<SuccessOrError<>> PlanetController::UpdateTechnologies() {
    const auto technologies = [this](std::stop_token ct) {
        return Api().GetSpaceObjectTechnologies(m_player.CurrentSpaceObjectId().Value(), "", "", ct);
    };
    return Fetch([this](std::stop_token ct) { return Api().GetCurrentPlanetAsync(ct); }, CurrentSpaceObject,
        Then([this, technologies] { return Fetch(technologies, Technologies); }));
}

Observable<SuccessOrError<>> PlanetController::ChangeToPlanet(std::int64_t spaceObjectId) {
    const auto change = [this, spaceObjectId](std::stop_token ct) {
        return Api().ChangeCurrentPlayerAsync(JsonObject{{"currentSpaceObjectId", std::to_string(spaceObjectId)}}, ct);
    };
    return Request<SuccessOrError<>>(change)
        .WithResponse<Success>(kAnySuccess, Then([this] {
            return std::tuple(
                m_players.UpdatePlayer(), m_fleets.UpdateFleetOperations(), UpdateTechnologies(), UpdateBuildList());
        }))
        .Execute();
}

void PlanetController::RefreshPlanetData() {
    m_fleets.UpdateFleetOperations();
    UpdateBuildList();
    UpdateTechnologies();
}

void PlanetController::RefreshPlanetAndTechnologyData() {
    m_players.UpdatePlayer();
    m_fleets.UpdateFleetOperations();
    UpdateTechnologies();
}

Observable<SuccessOrError<>> MessageController::UpdateMessageCategories() {
    return Fetch([this](std::stop_token ct) { return Api().GetMessageCategories(ct); }, MessageCategories);
}

Observable<SuccessOrError<>> MessageController::UpdateDirectConversationStats() {
    return Fetch([this](std::stop_token ct) { return Api().GetPlayerConversationStats(ct); }, DirectConversationStats);
}

Observable<SuccessOrError<>> PlayerProfileController::UpdatePlayerProfile(ProfileVisibilityType type) {
    return Fetch(
        [this, type](std::stop_token ct) {
            return Api().GetUserProfile(m_player.Player().Value()->PlatformUserId, type, ct);
        },
        Profile);
}

Observable<SuccessOrError<>> TutorialController::UpdateChapters() {
    return Fetch([this](std::stop_token ct) { return Api().GetPlayerIntroductionChapters(ct); }, Chapters);
}

Observable<SuccessOrError<>> StoreController::UpdatePurchasables() {
    return Fetch([this](std::stop_token ct) { return Api().GetPurchasablesAsync(ct); }, Purchasables);
}

Observable<SuccessOrError<>> EventsController::UpdateEvents() {
    return Fetch([this](std::stop_token ct) { return Api().GetEvents(ct); }, Events);
}

}  // namespace zorna
