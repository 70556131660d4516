#include "player/screens/achievements/AchievementActions.h"

#include <algorithm>

#include "core/formatting/Coordinates.h"
#include "core/streams/Combine.h"
#include "planet/models/PlanetModel.h"
#include "player/controllers/AchievementController.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/models/AchievementsModel.h"
#include "player/models/PlayerModel.h"
#include "player/models/PlayerProfileModel.h"
#include "player/models/Starred.h"

namespace zorna {
namespace {

using Achievements::Planet;
using Achievements::Reward;

/// Whether these are the same title. A profile tells only the words of the one that is worn.
bool IsSame(const Title& one, const Title& other) {
    return one.Id.empty() || other.Id.empty() ? one.Name == other.Name : one.Id == other.Id;
}

}  // namespace

Observable<Unit> AchievementActions::OnChanged() const {
    return WhenAny(m_model.Progresses, m_model.Titles, m_model.Avatars, m_model.Planets,
        m_model.PlanetsWithAchievementSkin, m_starred.Slots(), m_profile.Profile, m_changing);
}

TaskFace AchievementActions::FaceOf(const Achievements::Task& task) const {
    TaskFace face(task);
    face.IsStarred = IsStarred(task.Id);
    face.IsBusy = m_changing.Value() == task.Id;
    face.IsWaiting = !m_changing->empty() && !face.IsBusy;
    if (task.Reward) {
        face.IsWorn = IsWorn(*task.Reward);
        const Planet* planet = PlanetWith(*task.Reward);
        face.Place = planet != nullptr ? QString::fromStdString(FormatWithBrackets(planet->Coordinate)) : "";
    }
    return face;
}

const Planet* AchievementActions::PlanetWith(const Reward& reward) const {
    if (reward.Type != AchievementRewardType::Planet) {
        return nullptr;
    }
    const auto& planets = m_model.PlanetsWithAchievementSkin.Value();
    const auto found = std::ranges::find_if(planets, [&](const Planet& planet) {
        return planet.Image.BaseNameWithoutExtension() == reward.GetImage()->BaseNameWithoutExtension();
    });
    return found != planets.end() ? &*found : nullptr;
}

bool AchievementActions::IsWorn(const Reward& reward) const {
    if (reward.Type == AchievementRewardType::Planet) {
        return PlanetWith(reward) != nullptr;
    }
    const auto& profile = m_profile.Profile.Value();
    if (!profile) {
        return false;
    }
    return reward.GetTitle() != nullptr ? IsSame(profile->CurrentTitle, *reward.GetTitle())
                                        : profile->CurrentImage == *reward.GetImage();
}

bool AchievementActions::IsStarred(const std::string& taskId) const { return m_starred.IsStarred(taskId); }

void AchievementActions::ToggleStar(const std::string& taskId) {
    if (!m_achievements.ToggleStarred(taskId, !IsStarred(taskId))) {
        Refuse({"PlayerProfile.Achievements.Task.MaxAmountReached"});
    }
}

void AchievementActions::Wear(const Achievements::Task& task) {
    if (!m_changing->empty() || !task.IsUnlocked || !task.Reward) {
        return;
    }
    m_changing = task.Id;
    Change(*task.Reward).OnEnd([this] { m_changing = std::string(); }).AddTo(m_lifetime);
}

Observable<Unit> AchievementActions::Change(const Reward& reward) {
    const bool isWorn = IsWorn(reward);
    if (const Title* title = reward.GetTitle()) {
        return Tell(isWorn ? m_profiles.ClearTitle() : m_profiles.SaveTitle(*title));
    }
    if (reward.Type == AchievementRewardType::Avatar) {
        return Tell(isWorn ? m_profiles.ClearAvatarSkin() : m_profiles.SaveAvatarSkin(*reward.GetImage()));
    }
    return ChangeSkin(reward);
}

Observable<Unit> AchievementActions::ChangeSkin(const Reward& reward) {
    const Planet* planet = PlanetWith(reward);
    if (planet == nullptr) {
        return Tell(m_profiles.SavePlanetSkin(m_planet.CurrentSpaceObjectId(), *reward.GetImage()));
    }
    return m_player.GetSpaceObject(planet->SpaceObjectId) != nullptr
               ? Tell(m_profiles.ClearPlanetSkin(planet->SpaceObjectId))
               : Refuse({"Error.ResourceNotFound"});
}

}  // namespace zorna
