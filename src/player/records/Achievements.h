#pragma once

#include "core/json/TimeForms.h"
#include "player/records/AchievementTypes.h"

namespace zorna {

/// A tier of an achievement, as it travels.
struct TierDto {
    struct TierProgressDto {
        std::int64_t Current = 0;
        std::int64_t Total = 0;
        /// The unit of the amounts: "duration" for seconds.
        std::string Unit;
    };
    std::string Id;
    std::string Title;
    std::string Description;
    AchievementRewardType RewardType = AchievementRewardType::None;
    /// By this id the title that the tier gives is worn.
    std::string TaskId;
    /// The name of a picture, or the title itself.
    std::string Reward;
    bool IsAnimated = false;
    std::optional<TimePoint> UnlockedTime;
    std::optional<TierProgressDto> Progress;
};

/// An achievement with its tiers.
struct ProgressDto {
    std::int64_t Id = 0;
    /// The season; only for achievements that can be reached for a while.
    std::optional<std::int32_t> Season;
    std::string SeasonName;
    std::optional<TimePoint> EndDate;
    std::vector<TierDto> Tiers;
};

/// The tiers that give something.
struct AchievementsDto {
    std::vector<TierDto> Titles;
    std::vector<TierDto> Avatars;
    std::vector<TierDto> Planets;
};

template <>
const RecordTable& Wire<ProgressDto>();
template <>
const RecordTable& Wire<AchievementsDto>();

}  // namespace zorna
