#pragma once

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "core/streams/ReactiveProperty.h"
#include "player/controllers/ProfileResponses.h"

namespace zorna {

enum class ProfileVisibilityType;

class PlanetController;
class PlanetEndpoints;
class PlayerController;
class PlayerEndpoints;
class PlayerModel;
class PlayerProfileModel;
class ProfileEndpoints;

/// Shows the profiles of players and changes the player's own: name, title, picture, what others see, and the skins of
/// his planets. All but the name needs a player.
class PlayerProfileController final : public Controller {
public:
    PlayerProfileController(ICancellationTokenFactory& tokens, ProfileEndpoints& api, PlayerEndpoints& playerApi,
        PlanetEndpoints& planetApi, PlanetController& planets, PlayerController& players, PlayerModel& player,
        PlayerProfileModel& model)
        : Controller(tokens)
        , m_api(api)
        , m_playerApi(playerApi)
        , m_planetApi(planetApi)
        , m_planets(planets)
        , m_players(players)
        , m_player(player)
        , m_model(model) {}

    /// Gives the player a new name. When this succeeds, all screens show it.
    Observable<PlayerUpdateResponse> UpdatePlayerName(const std::string& newPlayerName);
    /// Fetches the player's own profile into the model.
    Observable<PlayerProfileResponse> UpdatePlayerProfile(ProfileVisibilityType type);
    /// Fetches the profile of a player. Another player's is only in the result; the player's own comes into the model
    /// as well.
    Observable<PlayerProfileResponse> FetchPlayerProfile(const std::string& profileId, ProfileVisibilityType type);
    /// Saves what the player chooses of his profile; the server tells all else.
    Observable<SuccessOrError<>> SavePlayerProfile(const PlayerProfile& profile);

    Observable<PlayerTitleSaveResponse> SaveTitle(const Title& title);
    Observable<PlayerTitleSaveResponse> ClearTitle();
    Observable<SuccessOrError<>> SaveAvatarSkin(const RemoteImageData& image);
    Observable<SuccessOrError<>> ClearAvatarSkin() { return SaveAvatarSkin(PlayerProfile::DefaultAvatar()); }

    Observable<SuccessOrLocalizableError<>> SavePlanetSkin(std::int64_t spaceObjectId, const std::string& skin);
    Observable<SuccessOrLocalizableError<>> SavePlanetSkin(
        std::int64_t spaceObjectId, const RemoteImageData& planetSkinImage) {
        return SavePlanetSkin(spaceObjectId, planetSkinImage.BaseNameWithoutExtension());
    }
    Observable<SuccessOrLocalizableError<>> ClearPlanetSkin(std::int64_t spaceObjectId);

private:
    const std::string& OwnProfileId() const;
    RequestBuilder<PlayerProfileResponse> Fetch(const std::string& profileId, ProfileVisibilityType type);
    /// Takes the answer to a request that begins now over into the model.
    std::function<void(const PlayerProfileResponse&)> Keep();
    /// Reads the player's own profile from the server. The model stays as it is.
    Observable<PlayerProfileResponse> FetchOwn();
    Observable<PlayerTitleSaveResponse> ChangeTitle(RequestBody body, const Title& title);
    void Send(const PlayerProfile& profile, const Subject<SuccessOrError<>>& result);

    ProfileEndpoints& m_api;
    PlayerEndpoints& m_playerApi;
    PlanetEndpoints& m_planetApi;
    PlanetController& m_planets;
    PlayerController& m_players;
    PlayerModel& m_player;
    PlayerProfileModel& m_model;
    AnswersInOrder m_answers;
    ReactiveProperty<bool> m_isRenaming;
    /// Saves that are under way.
    int m_savings = 0;
    /// One of them has failed since none was under way.
    bool m_hasFailed = false;
    /// Counts the player's choices that have been saved or have failed, and each picture as he chooses it. An answer
    /// that was asked for before the last one tells the old ones.
    int m_changes = 0;
    /// Counts the pictures that the player has chosen.
    int m_pictures = 0;
    /// The last of them that went out.
    int m_savedPicture = 0;
};

}  // namespace zorna
