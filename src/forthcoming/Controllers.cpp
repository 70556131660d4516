#include "forthcoming/Controllers.h"

#include "player/models/PlayerModel.h"
#include "shell/dialogs/INavigation.h"

namespace zorna {

/// As long as conversations have no screen of their own, the way leads to all of them.
void MessageController::ShowConversation(std::int64_t /*playerId*/, const std::string& /*playerName*/) {
    m_navigation.GoTo(PanelEnum::Game_Chat_Overview);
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
