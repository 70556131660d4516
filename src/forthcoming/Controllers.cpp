#include "forthcoming/Controllers.h"

#include "api/endpoints/ZornaApiService.h"
#include "player/models/PlayerModel.h"

namespace zorna {

Observable<SuccessOrError<>> ForthcomingController::Fetch(
    std::function<ApiTask(std::stop_token)> call, Unread& answer) {
    RequestOptions<UnreadObject, Success> keep;
    keep.Map = [&answer](UnreadObject read) {
        answer = std::move(read);
        return Success();
    };
    return Request<SuccessOrError<>>(std::move(call)).WithResponse(200, std::move(keep)).Execute();
}

Observable<SuccessOrError<>> PlanetController::UpdateBuildList() {
    return Fetch([this](std::stop_token ct) { return Api().GetBuildListsAsync(ct); }, BuildLists);
}

Observable<SuccessOrError<>> PlanetController::UpdateTechnologies() {
    return Fetch(
        [this](std::stop_token ct) {
            return Api().GetSpaceObjectTechnologies(m_player.CurrentSpaceObjectId().Value(), "", "", ct);
        },
        Technologies);
}

Observable<SuccessOrError<>> FleetController::UpdateFleetOperations() {
    return Fetch([this](std::stop_token ct) { return Api().GetFleetOperationsAsync(ct); }, FleetOperations);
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

}  // namespace zorna
