#include "player/controllers/PlayerProfileController.h"

#include <QString>

#include "api/endpoints/PlanetEndpoints.h"
#include "api/endpoints/PlayerEndpoints.h"
#include "api/endpoints/ProfileEndpoints.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/Players.h"
#include "core/streams/FirstOrNone.h"
#include "planet/controllers/PlanetController.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "player/models/PlayerProfileModel.h"

namespace zorna {
namespace {

constexpr const char* kNoSkin = "default";
const General::Error kAvatarNotSaved("General.Error.SomethingWentWrong");

/// What the player chooses of his profile. The server tells all else.
template <class F>
void ForEachChoice(F take) {
    const auto all = [&take](auto... choice) { (take(choice), ...); };
    all(&PlayerProfile::Gender, &PlayerProfile::GlobalProfile, &PlayerProfile::ProfileVisible,
        &PlayerProfile::AchievementsVisible, &PlayerProfile::CurrentImage, &PlayerProfile::CurrentTitle,
        &PlayerProfile::DashboardEntries);
}

/// Whether the server has what was to be saved.
bool IsSaved(const PlayerProfile& wanted, const PlayerProfile& stored) {
    const auto chosen = [](const PlayerProfile& profile) {
        PlayerProfileDto dto = profile.ToDto({});
        // An empty place, which stands for a figure that was taken away, is not sent back by the server.
        std::erase(*dto.ActiveProfileSections, ToEnumMemberString(DashboardTypes::Empty));
        return std::tuple(dto.Gender, dto.ProfilePicture, dto.IsAnimated, dto.Visibility, dto.IsProfileGlobal,
            dto.ActiveProfileSections);
    };
    return chosen(wanted) == chosen(stored);
}

}  // namespace

const std::string& PlayerProfileController::OwnProfileId() const { return m_player.Player().Value()->PlatformUserId; }

Observable<PlayerUpdateResponse> PlayerProfileController::UpdatePlayerName(const std::string& newPlayerName) {
    const QString trimmed = QString::fromStdString(newPlayerName).trimmed();
    const std::string name = trimmed.toStdString();
    constexpr auto shortest = static_cast<std::int64_t>(PlayerName::MinLength);
    constexpr auto longest = static_cast<std::int64_t>(PlayerName::MaxLength);
    if (trimmed.size() < shortest || trimmed.size() > longest) {
        return AtEndOfFrame<PlayerUpdateResponse>(
            General::Error("PlayerSettings.Rename.TextLengthError", {shortest, longest}));
    }
    const PlayerName& current = m_player.Name().Value();
    if (name == current.NameWithoutFlag()) {
        return AtEndOfFrame<PlayerUpdateResponse>(Success());
    }
    m_isRenaming = true;
    const auto renaming =
        Request<PlayerUpdateResponse>([this, name](std::stop_token ct) {
            return m_playerApi.ChangeCurrentPlayerAsync(JsonObject{{"name", name}}, ct);
        })
            .WithResponse<Success>(204, Then([this] {
                // A newcomer takes his name before his record has been read for the first time.
                return m_player.Player().Value() ? UpdatePlayerProfile(ProfileVisibilityType::Local).AsUnit()
                                                 : m_players.UpdatePlayer().AsUnit();
            }))
            .RecognisedBy([this] { return m_players.UpdatePlayer(); },
                [this, name] { return m_player.Name()->NameWithoutFlag() == name; })
            .StoreAt([this, renamed = PlayerName(name, current.Language().GetWmLanguage())](const auto& result) {
                if (result.IsSuccess()) {
                    m_player.Rename(renamed);
                    m_model.Change([&](PlayerProfile& profile) { profile.Name = renamed; });
                }
                m_isRenaming = false;
            })
            .Execute();
    // The renaming is also over when it ends without a result.
    renaming.OnEnd([this] { m_isRenaming = false; }).AddTo(m_lifetime);
    return renaming;
}

RequestBuilder<PlayerProfileResponse> PlayerProfileController::Fetch(
    const std::string& profileId, ProfileVisibilityType type) {
    RequestOptions<PlayerProfileDto, PlayerProfile> read;
    read.Map = &PlayerProfile::FromDto;
    return Request<PlayerProfileResponse>([this, profileId, type](std::stop_token ct) {
        return m_api.GetUserProfile(profileId, type, ct);
    }).WithResponse(200, std::move(read));
}

std::function<void(const PlayerProfileResponse&)> PlayerProfileController::Keep() {
    return m_answers.Newest([this, changes = m_changes](const PlayerProfileResponse& result) {
        const auto& own = m_model.Profile.Value();
        const auto* refusal = result.Get<Profile::GameplayError>();
        if (result.IsSuccess()) {
            PlayerProfile told = result.Success();
            if (own && (m_savings > 0 || m_changes != changes)) {
                // The answer may be older than what the player has chosen since.
                ForEachChoice([&](auto choice) { told.*choice = (*own).*choice; });
            }
            m_model.Profile = std::move(told);
        } else if (refusal != nullptr && refusal->Error() != ProfileErrorType::ServiceError && !own) {
            m_model.Profile =
                PlayerProfile{.ProfileId = OwnProfileId(), .Name = m_player.Name().Value(), .IsStored = false};
        }
    });
}

Observable<PlayerProfileResponse> PlayerProfileController::UpdatePlayerProfile(ProfileVisibilityType type) {
    return Fetch(OwnProfileId(), type).StoreAt(Keep()).Execute();
}

Observable<PlayerProfileResponse> PlayerProfileController::FetchPlayerProfile(
    const std::string& profileId, ProfileVisibilityType type) {
    return profileId == OwnProfileId() ? UpdatePlayerProfile(type) : Fetch(profileId, type).Execute();
}

Observable<SuccessOrError<>> PlayerProfileController::SavePlayerProfile(const PlayerProfile& profile) {
    const PlayerProfile before = m_model.Profile->value_or(profile);
    m_model.Profile = profile;
    ++m_savings;
    m_model.IsProfileSaving = true;
    const Subject<SuccessOrError<>> result;
    FirstOrNone(result)
        .Subscribe([=, this](const std::optional<SuccessOrError<>>& saved) {
            m_model.Change([&](PlayerProfile& now) {
                now.IsStored = now.IsStored || IsSuccess(saved);
                if (!IsSuccess(saved)) {
                    // Only what could not be saved goes back; what the player has chosen since then stays.
                    ForEachChoice([&](auto choice) {
                        now.*choice = now.*choice == profile.*choice ? before.*choice : now.*choice;
                    });
                }
            });
            ++m_changes;
            m_hasFailed = m_hasFailed || (saved && !saved->IsSuccess());
            m_model.IsProfileSaving = --m_savings > 0;
            if (m_savings == 0 && std::exchange(m_hasFailed, false)) {
                // What could not be saved by itself may have come along with what was saved after it.
                UpdatePlayerProfile(ProfileVisibilityType::Local);
            }
        })
        .AddTo(m_lifetime);
    // The profile holds the name, too, so a new name has to arrive before the profile.
    m_isRenaming.WhenFalse().SubscribeOnce([=, this](bool) { Send(profile, result); }).AddTo(m_lifetime);
    return result;
}

void PlayerProfileController::Send(const PlayerProfile& profile, const Subject<SuccessOrError<>>& result) {
    PlayerProfileDto body = profile.ToDto(OwnProfileId());
    body.PlayerName = m_player.Name().Value();
    Request<SuccessOrError<>>([this, body](std::stop_token ct) { return m_api.SaveUserProfile(body, ct); })
        .RecognisedBy(
            [this] { return FetchOwn(); }, [profile](const PlayerProfile& stored) { return IsSaved(profile, stored); })
        .Execute(result);
}

Observable<PlayerProfileResponse> PlayerProfileController::FetchOwn() {
    return Fetch(OwnProfileId(), ProfileVisibilityType::Local).Execute();
}

Observable<PlayerTitleSaveResponse> PlayerProfileController::ChangeTitle(RequestBody body, const Title& title) {
    return Request<PlayerTitleSaveResponse>(
        [this, body = std::move(body)](std::stop_token ct) { return m_api.SavePlayerTitle(body, ct); })
        .RecognisedBy([this] { return FetchOwn(); },
            [name = title.Name](const PlayerProfile& stored) { return stored.CurrentTitle.Name == name; })
        .StoreAt([this, title](const PlayerTitleSaveResponse& result) {
            if (result.IsSuccess()) {
                m_model.Change([&](PlayerProfile& profile) { profile.CurrentTitle = title; });
                ++m_changes;
            }
        })
        .Execute();
}

Observable<PlayerTitleSaveResponse> PlayerProfileController::SaveTitle(const Title& title) {
    return ChangeTitle(JsonObject{{"playerTitle", title.Id}}, title);
}

Observable<PlayerTitleSaveResponse> PlayerProfileController::ClearTitle() { return ChangeTitle({}, {}); }

Observable<SuccessOrError<>> PlayerProfileController::SaveAvatarSkin(const RemoteImageData& image) {
    const std::optional<PlayerProfile> before = m_model.Profile.Value();
    if (before && before->CurrentImage == image) {
        return AtEndOfFrame<SuccessOrError<>>(Success());
    }
    const auto show = [this](const RemoteImageData& shown) {
        m_model.Change([&](PlayerProfile& profile) { profile.CurrentImage = shown; });
    };
    const Subject<SuccessOrError<>> result;
    const auto tell = [result](const std::optional<SuccessOrError<>>& saved) {
        OnNextOnce(result, IsSuccess(saved) ? SuccessOrError<>(Success()) : SuccessOrError<>(kAvatarNotSaved));
    };
    show(image);
    ++m_changes;
    const int choice = ++m_pictures;
    // The whole profile is saved, and another device may have changed the rest of it.
    FirstOrNone(FetchOwn())
        .Subscribe([=, this, keep = Keep(), look = HoldPauses()](const std::optional<PlayerProfileResponse>& now) {
            if (choice < m_savedPicture) {
                // The player has chosen another one since, which is on its way.
                tell(SuccessOrError<>(Success()));
                return;
            }
            if (before) {
                show(before->CurrentImage);
            }
            if (now) {
                keep(*now);
            }
            std::optional<PlayerProfile> changed = m_model.Profile.Value();
            if (!changed || (changed->IsStored && !IsSuccess(now))) {
                tell({});
                return;
            }
            changed->CurrentImage = image;
            m_savedPicture = choice;
            FirstOrNone(SavePlayerProfile(*changed)).Subscribe(tell).AddTo(m_lifetime);
        })
        .AddTo(m_lifetime);
    return result;
}

Observable<SuccessOrLocalizableError<>> PlayerProfileController::SavePlanetSkin(
    std::int64_t spaceObjectId, const std::string& skin) {
    const auto refresh = [this] { return std::tuple(m_planets.UpdateCurrentPlanet(), m_players.UpdatePlayer()); };
    return Request<SuccessOrLocalizableError<>>([=, this](std::stop_token ct) {
        return m_planetApi.PatchPlayerMeSpaceObject(spaceObjectId, JsonObject{{"skin", skin}}, ct);
    })
        .WithResponse<Success>(204, Then(refresh))
        .WithResponse<SkinSaveError>(409)
        .RecognisedBy([this] { return m_players.UpdatePlayer(); },
            [=, this] {
                const auto* planet = m_player.GetSpaceObject(spaceObjectId);
                return planet != nullptr &&
                       skin ==
                           (planet->HasAchievementSkin() ? planet->ImageData().BaseNameWithoutExtension() : kNoSkin);
            })
        .Execute();
}

Observable<SuccessOrLocalizableError<>> PlayerProfileController::ClearPlanetSkin(std::int64_t spaceObjectId) {
    return SavePlanetSkin(spaceObjectId, kNoSkin);
}

}  // namespace zorna
