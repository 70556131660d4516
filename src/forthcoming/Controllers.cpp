#include "forthcoming/Controllers.h"

#include "player/models/PlayerModel.h"

namespace zorna {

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
