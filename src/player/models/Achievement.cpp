#include "player/models/Achievement.h"

#include <QString>
#include <algorithm>

#include "core/enums/Shop.h"
#include "core/values/RemoteImageDataHelper.h"
#include "player/records/Achievements.h"

namespace zorna::AchievementMapper {
namespace {

using namespace Achievements;

std::optional<Reward> MapReward(const TierDto& tier) {
    switch (tier.RewardType) {
        case AchievementRewardType::Avatar:
            return Reward{tier.RewardType, AvatarImage(tier.Reward, tier.IsAnimated)};
        case AchievementRewardType::Planet:
            return Reward{tier.RewardType,
                RemoteImageDataHelper::GetImageData({}, tier.Reward, tier.IsAnimated, RemoteImageDataDomain::Planets)};
        case AchievementRewardType::Title:
            return Reward{tier.RewardType, Title{tier.TaskId, tier.Reward}};
        case AchievementRewardType::None:
            break;
    }
    return {};
}

std::optional<Progress> MapProgress(const std::optional<TierDto::TierProgressDto>& progress) {
    if (!progress) {
        return {};
    }
    const bool isTime = progress->Unit == "duration";
    return Progress{progress->Current, progress->Total, isTime ? Progress::Units::TimeSeconds : Progress::Units::None};
}

}  // namespace

std::vector<Achievements::Task> MapTiers(const std::vector<TierDto>& tiers, const std::optional<Season>& season) {
    std::vector<Achievements::Task> tasks;
    for (const TierDto& tier : tiers) {
        tasks.push_back({.Id = tier.Id,
            .Type = season ? AchievementType::Season : KindBy(tier.RewardType),
            .Name = tier.Title,
            .Description = tier.Description,
            .Progress = MapProgress(tier.Progress),
            .IsUnlocked = tier.UnlockedTime.has_value(),
            .Reward = MapReward(tier),
            .Season = season});
    }
    return tasks;
}

std::vector<Achievement> MapToModel(std::vector<ProgressDto> progresses) {
    std::ranges::stable_sort(progresses, {}, &ProgressDto::Id);
    std::vector<Achievement> all;
    for (ProgressDto& progress : progresses) {
        std::ranges::stable_sort(progress.Tiers, [](const TierDto& left, const TierDto& right) {
            return QString::localeAwareCompare(QString::fromStdString(left.Id), QString::fromStdString(right.Id)) < 0;
        });
        const auto season =
            progress.Season ? std::optional(Season{*progress.Season, progress.SeasonName, progress.EndDate})
                            : std::nullopt;
        all.push_back({progress.Id, MapTiers(progress.Tiers, season)});
    }
    return all;
}

}  // namespace zorna::AchievementMapper
