#include "player/screens/profile/ProfileOverview.h"

#include <algorithm>

#include "core/enums/Classes.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "galaxy/controllers/SearchController.h"
#include "galaxy/records/SearchResults.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/models/AchievementsModel.h"
#include "player/models/PlayerModel.h"
#include "player/models/PlayerProfileModel.h"
#include "player/screens/profile/StandingFace.h"

namespace zorna {
namespace {

constexpr const char* kNobody = "PlayerProfile.Visibility.NoProfileFound";
/// How many results are asked for when one player is searched by his name.
constexpr std::int32_t kMostResults = 100;

QString Text(const std::string& key, const TextParameters& parameters = {}) {
    return QString::fromStdString(ILocalizationProvider::Current().LocalizeKey(key, parameters));
}

}  // namespace

bool ProfileOverview::IsOwn(const std::string& profileId) const {
    const auto& own = m_player->Player().Value();
    return own && own->PlatformUserId == profileId;
}

void ProfileOverview::ShowProfile(const ProfileViewArguments& player) {
    if (player.ProfileId.empty()) {
        player.PlayerId != 0 ? Find(player) : ShowNotice(kNobody);
        return;
    }
    if (IsOwn(player.ProfileId)) {
        WhenAny(m_own->Profile, m_own->IsProfileSaving, m_achievements->Titles)
            .Subscribe([this](Unit) {
                m_isSaving = m_own->IsProfileSaving.Value();
                if (const auto& profile = m_own->Profile.Value()) {
                    profile->IsStored ? Show(*profile) : ShowNotice(kNobody);
                }
            })
            .WhileEnabled(this);
    }
    // After a save, other players may see something else of the profile.
    m_own->IsProfileSaving.WhenFalse().Subscribe([this, player](bool) { Load(player); }).WhileEnabled(this);
}

void ProfileOverview::Load(const ProfileViewArguments& player) {
    m_isLoading = !m_isKnown && m_noticeKey.isEmpty();
    emit Changed();
    m_loading =
        FirstOrNone(m_controller->FetchPlayerProfile(player.ProfileId, player.ProfileVisibilityType))
            .Subscribe([this, isOwn = IsOwn(player.ProfileId)](const std::optional<PlayerProfileResponse>& result) {
                m_isLoading = false;
                emit Changed();
                if (result && result->Get<Profile::GameplayError>() != nullptr) {
                    // The player's own profile follows the model, where a refresh that is refused changes nothing.
                    if (!isOwn || !m_own->Profile.Value()) {
                        ShowNotice(kNobody);
                    }
                } else if (!IsSuccess(result)) {
                    Fail(result ? result->LocalizedError() : Localizable());
                } else if (!isOwn) {
                    Show(result->Success());
                }
            });
    m_loading.WhileEnabled(this);
}

void ProfileOverview::Find(ProfileViewArguments player) {
    m_isLoading = true;
    emit Changed();
    m_loading =
        FirstOrNone(m_searches->SearchPlayer(player.PlayerName, kMostResults))
            .Subscribe([this, player](const std::optional<SuccessOrError<std::vector<PlayerSearchResult>>>& found) {
                m_isLoading = false;
                if (!IsSuccess(found)) {
                    Fail(found ? found->LocalizedError() : Localizable());
                    return;
                }
                const auto he = std::ranges::find(found->Success(), player.PlayerId,
                    [](const PlayerSearchResult& result) { return result.Player.Id; });
                ProfileViewArguments known = player;
                known.ProfileId = he != found->Success().end() ? he->Player.PlatformUserId : "";
                known.ProfileId.empty() ? ShowNotice(kNobody) : Load(known);
            });
    m_loading.WhileEnabled(this);
}

void ProfileOverview::Fail(const Localizable& reason) {
    emit Changed();
    m_failures.OnNext(reason);
}

void ProfileOverview::ShowNotice(const char* key) {
    m_isKnown = false;
    m_noticeKey = key;
    emit Changed();
}

QString ProfileOverview::TitleOf(const PlayerProfile& profile, bool isOwn) const {
    if (!profile.CurrentTitle.Name.empty() || !isOwn || profile.GetDashboardData(DashboardTypes::Title) == nullptr) {
        return QString::fromStdString(profile.CurrentTitle.Name);
    }
    const bool couldWearOne = !m_achievements->Titles->has_value() || !m_achievements->UnlockedTitles().empty();
    return Text(couldWearOne ? "PlayerProfile.Title.NoTitleSelected" : "PlayerProfile.Title.NoTitleUnlocked");
}

void ProfileOverview::Show(const PlayerProfile& profile) {
    const bool isOwn = IsOwn(profile.ProfileId);
    const bool isVisible = isOwn || profile.ProfileVisible;
    m_isKnown = true;
    m_isOwn = isOwn;
    m_noticeKey = isVisible ? "" : "PlayerProfile.Visibility.ProfileIsPrivate";
    m_person = PersonFace(profile.Name, {});
    // A profile shows the flag in every universe.
    m_person.Flag = QString::fromStdString(profile.Name.Language().FlagSprite());
    m_image = QVariant::fromValue(profile.CurrentImage);
    m_gender = isOwn ? QString::fromStdString(std::string(GetAttributes(profile.Gender).fontAwesome)) : "";
    QStringList signs;
    if (!m_person.Flag.isEmpty()) {
        signs.append(QString::fromStdString(profile.Name.Language().GetCountry(ILocalizationProvider::Current())));
    }
    if (isOwn) {
        signs.append(QString::fromStdString(Localize(profile.Gender)));
    }
    m_signs = signs.join(", ");
    m_classSprite = QString::fromStdString(GetSpriteName(profile.Class));
    m_className = QString::fromStdString(Localize(profile.Class));
    m_named = profile.Alliance;
    m_alliance = profile.Alliance ? QString::fromStdString(profile.Alliance->Name.NameWithoutFlag()) : "";
    m_rank = profile.Rank > 0 ? Text("PlayerProfile.Dashboard.Rank", {ToStringWithCulture(profile.Rank)}) : QString();
    m_title = isVisible ? TitleOf(profile, isOwn) : "";
    const Dashboard dashboard(isVisible ? profile : PlayerProfile());
    m_counts = dashboard.Counts;
    m_standings = dashboard.Standings;
    emit Changed();
}

void ProfileOverview::OnAvatarClicked() {
    m_own->SelectedAchievementTypeFilter = ToEnumMemberString(AchievementType::Avatar);
    m_own->SelectedTab = PlayerProfileModel::Tab::Achievements;
}

void ProfileOverview::ShowAlliance() { IAllianceWindow::Current().ShowAlliance(*m_named); }

}  // namespace zorna

#include "moc_ProfileOverview.cpp"
