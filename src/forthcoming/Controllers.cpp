#include "forthcoming/Controllers.h"

#include "api/requests/JsonBodies.h"
#include "core/enums/Players.h"
#include "planet/controllers/PlanetController.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "player/records/PlayerErrors.h"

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

Observable<SuccessOrError<>> PlayerProfileController::UpdatePlayerProfile(ProfileVisibilityType type) {
    return Fetch(
        [this, type](std::stop_token ct) {
            return Api().GetUserProfile(m_player.Player().Value()->PlatformUserId, type, ct);
        },
        Profile);
}

Observable<SuccessOrError<>> PlayerProfileController::SaveAvatarSkin(const RemoteImageData&) {
    return UpdatePlayerProfile(ProfileVisibilityType::Global);
}

Observable<SuccessOrLocalizableError<>> PlayerProfileController::SavePlanetSkin(
    std::int64_t spaceObjectId, const RemoteImageData& image) {
    return Request<SuccessOrLocalizableError<>>([this, spaceObjectId, skin = image.BaseNameWithoutExtension()](
                                                    std::stop_token ct) {
        return Api().PatchPlayerMeSpaceObject(spaceObjectId, JsonObject{{"skin", skin}}, std::move(ct));
    })
        .WithResponse<Success>(
            204, Then([this] { return std::tuple(m_planets.UpdateCurrentPlanet(), m_players.UpdatePlayer()); }))
        .WithResponse<SkinSaveError>(409)
        .Execute();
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
