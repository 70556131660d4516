#pragma once

#include <variant>

#include "core/time/Clock.h"
#include "core/values/Progress.h"
#include "player/records/AchievementTypes.h"
#include "player/records/PlayerProfile.h"

namespace zorna {

struct AchievementsDto;
struct ProgressDto;
struct TierDto;

namespace Achievements {

struct Season {
    std::int64_t Number = 0;
    /// The name of the season; some have none.
    std::string Name;
    std::optional<TimePoint> EndTime;
    bool operator==(const Season&) const = default;
};

/// A title to wear, or the picture of a player or a planet.
struct Reward {
    AchievementRewardType Type = AchievementRewardType::None;
    std::variant<Title, RemoteImageData> Data;

    const Title* GetTitle() const { return std::get_if<Title>(&Data); }
    const RemoteImageData* GetImage() const { return std::get_if<RemoteImageData>(&Data); }
    bool operator==(const Reward&) const = default;
};

/// One step of an achievement.
struct Task {
    std::string Id;
    AchievementType Type = AchievementType::None;
    /// Name and description as the server has written them, with its markup.
    std::string Name;
    std::string Description;
    std::optional<zorna::Progress> Progress;
    bool IsUnlocked = false;
    std::optional<Achievements::Reward> Reward;
    std::optional<Achievements::Season> Season;

    /// How far the task has come, also when the server does not count it.
    zorna::Progress Standing() const { return Progress.value_or(zorna::Progress{IsUnlocked ? 1 : 0, 1}); }
    bool operator==(const Task&) const = default;
};

struct Achievement {
    std::int64_t Id = 0;
    std::vector<Task> Tasks;
    bool operator==(const Achievement&) const = default;
};

}  // namespace Achievements

/// Makes the achievements that screens show from what the server sends.
namespace AchievementMapper {

std::vector<Achievements::Task> MapTiers(
    const std::vector<TierDto>& tiers, const std::optional<Achievements::Season>& season = {});
/// The achievements in the order of their ids.
std::vector<Achievements::Achievement> MapToModel(std::vector<ProgressDto> progresses);

}  // namespace AchievementMapper
}  // namespace zorna
