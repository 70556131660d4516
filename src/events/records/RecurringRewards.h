#pragma once

#include <memory>

#include "api/records/ResourceAmount.h"
#include "core/collections/ValueList.h"
#include "core/enums/Unknown.h"
#include "core/results/Localizable.h"
#include "core/time/Clock.h"

namespace zorna {

enum class RewardType;

struct StaticOfficer;
namespace Static {
struct Item;
struct Technology;
}  // namespace Static

/// What a day's task asks for.
enum class RecurringTaskType {
    Unknown,
    Login,
    HaveAlliance,
    VisitScrapMerchant,
    VisitResourceShop,
    VisitShop,
    VisitPremium,
    VisitInventory,
    VisitGalaxy,
    VisitTechInfo,
    VisitHighscore,
    SendIngameMessage,
    BetOnAuctioneerItem,
    CollectImportItem,
    UsePhalanx,
    SendMissile,
    BuyInShop,
    BuyInPremium,
    FinishWithPremiumCurrency,
    StartDeployment,
    AttackInactiveAccount,
    CollectDebrisField,
    CreateColony,
    SpyTarget,
    StartResearch,
    StartConstruction,
    StartProductionDefense,
    StartProductionShip,
    SendFleet,
    DestroyUnits,
    TransportResourcesToOwnAccount,
    TransportResourcesToTargetAccount,
    FinishExpedition,
    FinishHoldMission,
    FinishDiscoMission,
};
template <>
const EnumTable& TableOf<RecurringTaskType>();

struct RecurringRewardsTask {
    std::int64_t Id = 0;
    RecurringTaskType Type = RecurringTaskType::Unknown;
    /// The tritium that the task earns.
    std::int64_t Tritium = 0;
    std::shared_ptr<const Static::Technology> Technology;
    std::int64_t Level = 0;
    /// How much the task asks for; in seconds where that is a duration.
    std::int64_t Amount = 0;
    zorna::ResourceType ResourceType = kUnknown<zorna::ResourceType>;
    bool IsDuration = false;

    Localizable Title() const;
    Localizable Description() const;
    bool operator==(const RecurringRewardsTask&) const = default;
};

/// A tier of the event: a player who has earned so much tritium may choose one of its rewards.
struct RecurringRewardsTier {
    std::int64_t Id = 0;
    std::int64_t TritiumAmount = 0;
    bool operator==(const RecurringRewardsTier&) const = default;
};

struct RecurringRewardsReward {
    std::int64_t Id = 0;
    zorna::RewardType RewardType{};
    std::int64_t Tier = 0;
    /// This reward comes on top for players who have all officers; nobody claims it.
    bool SpecialReward = false;
    std::shared_ptr<const Static::Technology> Technology;
    std::shared_ptr<const Static::Item> Item;
    std::int64_t Level = 0;
    std::int64_t Amount = 0;
    std::vector<ResourceAmount> Resources;
    std::shared_ptr<const StaticOfficer> Officer;
    std::int64_t Days = 0;
    bool operator==(const RecurringRewardsReward&) const = default;
};
template <>
const RecordTable& Wire<RecurringRewardsReward>();

/// The event whose daily tasks earn tritium, and what that is good for.
struct RecurringRewards {
    TimePoint StartTime;
    TimePoint EndTime;
    std::int32_t CurrentDay = 0;
    std::int32_t TotalDays = 0;
    std::int64_t DailyTritiumLimit = 0;
    std::vector<RecurringRewardsTask> Tasks;
    std::vector<RecurringRewardsReward> Rewards;
    std::vector<RecurringRewardsTier> Tiers;

    /// When the tasks of the current day end, and new ones begin.
    TimePoint EndOfDay() const { return StartTime + CurrentDay * std::chrono::hours(24); }
    bool operator==(const RecurringRewards&) const = default;
};
template <>
const RecordTable& Wire<RecurringRewards>();

struct RecurringRewardProgressTask {
    enum class RewardStatusType { Unknown, Active, Done };

    std::int64_t Id = 0;
    RewardStatusType Status = RewardStatusType::Unknown;
    bool operator==(const RecurringRewardProgressTask&) const = default;
};
template <>
const EnumTable& TableOf<RecurringRewardProgressTask::RewardStatusType>();

/// A tier of which the player has claimed his reward.
struct RecurringRewardProgressTier {
    std::int64_t Id = 0;
    std::optional<std::int64_t> ClaimedReward;
    bool SpecialClaimed = false;
    bool operator==(const RecurringRewardProgressTier&) const = default;
};

struct RecurringRewardProgress {
    std::int64_t CurrentTritium = 0;
    std::int32_t CurrentTier = 0;
    std::vector<RecurringRewardProgressTask> Tasks;
    std::vector<RecurringRewardProgressTier> FinishedTiers;

    const RecurringRewardProgressTier* Finished(std::int64_t tierId) const;
    /// The server may call a tier finished whose reward the player has not chosen yet.
    bool HasClaimed(std::int64_t tierId) const;
    bool operator==(const RecurringRewardProgress&) const = default;
};
template <>
const RecordTable& Wire<RecurringRewardProgress>();

}  // namespace zorna
