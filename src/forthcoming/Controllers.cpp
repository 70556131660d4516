#include "forthcoming/Controllers.h"

#include "player/models/PlayerModel.h"

namespace zorna {

Observable<SuccessOrError<>> AllianceController::ApplyToAlliance(std::int64_t allianceId, const std::string& text) {
    return Request<SuccessOrError<>>(
        [=, this](std::stop_token ct) { return Api().PostAllianceApplication(allianceId, text, ct); })
        .WithResponse<Success>(kAnySuccess)
        .Execute();
}

Observable<SuccessOrError<>> AllianceController::UpdateRanks() {
    if (!m_player.HasAlliance()) {
        Ranks.SetValue({});
        return {};
    }
    return Fetch([this](std::stop_token ct) { return Api().GetAllianceRanks(ct); }, Ranks);
}

Observable<SuccessOrError<>> StoreController::UpdatePurchasables() {
    return Fetch([this](std::stop_token ct) { return Api().GetPurchasablesAsync(ct); }, Purchasables);
}

Observable<SuccessOrError<>> EventsController::UpdateEvents() {
    return Fetch([this](std::stop_token ct) { return Api().GetEvents(ct); }, Events);
}

}  // namespace zorna
