#pragma once

#include "core/streams/ReactiveProperty.h"
#include "player/screens/achievements/TaskFace.h"
#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

namespace Achievements {
struct Planet;
}
class AchievementController;
class AchievementsModel;
class PlanetModel;
class PlayerModel;
class PlayerProfileController;
class PlayerProfileModel;
class Starred;

/// What the player does with his tasks wherever he meets them: he stars them, and wears what they have given.
class AchievementActions final : public ToldOperations {
public:
    AchievementActions(AchievementController& achievements, const AchievementsModel& model, const Starred& starred,
        PlayerProfileController& profiles, const PlayerProfileModel& profile, const PlayerModel& player,
        const PlanetModel& planet, ToolTipController& toasts)
        : ToldOperations(toasts)
        , m_achievements(achievements)
        , m_model(model)
        , m_starred(starred)
        , m_profiles(profiles)
        , m_profile(profile)
        , m_player(player)
        , m_planet(planet) {}

    /// Tells when there are other tasks, or when what rows show of them has changed.
    Observable<Unit> OnChanged() const;
    TaskFace FaceOf(const Achievements::Task& task) const;

    bool IsStarred(const std::string& taskId) const;
    void ToggleStar(const std::string& taskId);
    /// Puts on what a task has given, or takes it off. A planet's look goes to the current planet.
    void Wear(const Achievements::Task& task);

private:
    bool IsWorn(const Achievements::Reward& reward) const;
    const Achievements::Planet* PlanetWith(const Achievements::Reward& reward) const;
    Observable<Unit> Change(const Achievements::Reward& reward);
    Observable<Unit> ChangeSkin(const Achievements::Reward& reward);

    AchievementController& m_achievements;
    const AchievementsModel& m_model;
    const Starred& m_starred;
    PlayerProfileController& m_profiles;
    const PlayerProfileModel& m_profile;
    const PlayerModel& m_player;
    const PlanetModel& m_planet;
    /// The task whose reward is being put on or taken off. One at a time, so that the last choice holds.
    ReactiveProperty<std::string> m_changing;
};

}  // namespace zorna
