/*
 * Describes how the recurring rewards event is read from JSON, words its tasks for the player and
 * answers which tiers are claimed. The definition holds tasks, rewards and tiers; the progress
 * refers to them by id only, so each side needs the other to be shown in full. The tables are
 * function-local statics, built on first use and shared afterwards. Task texts are put together
 * from a key stem in the enum table and a suffix that depends on which fields of the task are
 * filled.
 */
#include "events/records/RecurringRewards.h"

#include <algorithm>

#include "api/responses/CommonErrors.h"
#include "api/staticdata/IdConverters.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Resources.h"
#include "core/enums/Shop.h"
#include "core/formatting/Numbers.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"

namespace zorna {

template <>
const EnumTable& TableOf<RecurringTaskType>() {
    using enum RecurringTaskType;
    // The text keys are stems to which Title and Description add suffixes such as _TITLE or
    // _AMOUNT, so a changed stem moves a whole group of texts. They cannot be derived from the
    // enum names: SpyTarget uses LOCA_TASK_ESPIONAGE_TARGET and SendIngameMessage uses
    // LOCA_TASK_SEND_IM.
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {Login, "Login", {.locaKey = "LOCA_TASK_LOGIN", .sprite = "Login"}},
            {HaveAlliance, "HaveAlliance", {.locaKey = "LOCA_TASK_HAVE_ALLIANCE", .sprite = "HaveAlliance"}},
            {VisitScrapMerchant, "VisitScrapMerchant",
                {.locaKey = "LOCA_TASK_VISIT_SCRAP", .sprite = "VisitScrapMerchant"}},
            {VisitResourceShop, "VisitResourceShop",
                {.locaKey = "LOCA_TASK_VISIT_RESOURCESHOP", .sprite = "VisitResourceShop"}},
            {VisitShop, "VisitShop", {.locaKey = "LOCA_TASK_VISIT_SHOP", .sprite = "VisitShop"}},
            {VisitPremium, "VisitPremium", {.locaKey = "LOCA_TASK_VISIT_PREMIUM", .sprite = "VisitPremium"}},
            {VisitInventory, "VisitInventory", {.locaKey = "LOCA_TASK_VISIT_INVENTORY", .sprite = "VisitInventory"}},
            {VisitGalaxy, "VisitGalaxy", {.locaKey = "LOCA_TASK_VISIT_GALAXY", .sprite = "VisitGalaxy"}},
            {VisitTechInfo, "VisitTechInfo", {.locaKey = "LOCA_TASK_VISIT_TECHINFO", .sprite = "VisitTechInfo"}},
            {VisitHighscore, "VisitHighscore", {.locaKey = "LOCA_TASK_VISIT_HIGHSCORE", .sprite = "VisitHighscore"}},
            {SendIngameMessage, "SendIngameMessage", {.locaKey = "LOCA_TASK_SEND_IM", .sprite = "SendIngameMessage"}},
            {BetOnAuctioneerItem, "BetOnAuctioneerItem",
                {.locaKey = "LOCA_TASK_BET_ON_ITEM", .sprite = "BetOnAuctioneerItem"}},
            {CollectImportItem, "CollectImportItem",
                {.locaKey = "LOCA_TASK_COLLECT_IMPORT", .sprite = "CollectImportItem"}},
            {UsePhalanx, "UsePhalanx", {.locaKey = "LOCA_TASK_USE_PHALANX", .sprite = "UsePhalanx"}},
            {SendMissile, "SendMissile", {.locaKey = "LOCA_TASK_SEND_MISSILE", .sprite = "SendMissile"}},
            {BuyInShop, "BuyInShop", {.locaKey = "LOCA_TASK_BUY_IN_SHOP", .sprite = "BuyInShop"}},
            {BuyInPremium, "BuyInPremium", {.locaKey = "LOCA_TASK_BUY_IN_PREMIUM", .sprite = "BuyInPremium"}},
            {FinishWithPremiumCurrency, "FinishWithPremiumCurrency",
                {.locaKey = "LOCA_TASK_FINISH_WITH_PREMIUM", .sprite = "FinishWithPremiumCurrency"}},
            {StartDeployment, "StartDeployment",
                {.locaKey = "LOCA_TASK_START_DEPLOYMENT", .sprite = "StartDeployment"}},
            {AttackInactiveAccount, "AttackInactiveAccount",
                {.locaKey = "LOCA_TASK_ATTACK_INACTIVE", .sprite = "AttackInactiveAccount"}},
            {CollectDebrisField, "CollectDebrisField",
                {.locaKey = "LOCA_TASK_COLLECT_DEBRIS", .sprite = "CollectDebrisField"}},
            {CreateColony, "CreateColony", {.locaKey = "LOCA_TASK_CREATE_COLONY", .sprite = "CreateColony"}},
            {SpyTarget, "SpyTarget", {.locaKey = "LOCA_TASK_ESPIONAGE_TARGET", .sprite = "SpyTarget"}},
            {StartResearch, "StartResearch", {.locaKey = "LOCA_TASK_START_RESEARCH", .sprite = "StartResearch"}},
            {StartConstruction, "StartConstruction",
                {.locaKey = "LOCA_TASK_START_CONSTRUCTION", .sprite = "StartConstruction"}},
            {StartProductionDefense, "StartProductionDefense",
                {.locaKey = "LOCA_TASK_START_PROD_DEF", .sprite = "StartProductionDefense"}},
            {StartProductionShip, "StartProductionShip",
                {.locaKey = "LOCA_TASK_START_PROD_SHIP", .sprite = "StartProductionShip"}},
            {SendFleet, "SendFleet", {.locaKey = "LOCA_TASK_SEND_FLEET", .sprite = "SendFleet"}},
            {DestroyUnits, "DestroyUnits", {.locaKey = "LOCA_TASK_DESTROY_UNITS", .sprite = "DestroyUnits"}},
            {TransportResourcesToOwnAccount, "TransportResourcesToOwnAccount",
                {.locaKey = "LOCA_TASK_TRANSPORT_RES_ACCOUNT", .sprite = "TransportResourcesToOwnAccount"}},
            {TransportResourcesToTargetAccount, "TransportResourcesToTargetAccount",
                {.locaKey = "LOCA_TASK_TRANSPORT_RES_TARGET", .sprite = "TransportResourcesToTargetAccount"}},
            {FinishExpedition, "FinishExpedition",
                {.locaKey = "LOCA_TASK_FINISH_EXPEDITION", .sprite = "FinishExpedition"}},
            {FinishHoldMission, "FinishHoldMission",
                {.locaKey = "LOCA_TASK_FINISH_HOLD", .sprite = "FinishHoldMission"}},
            {FinishDiscoMission, "FinishDiscoMission", {.sprite = "FinishDiscoMission"}},
        });
    return table;
}

Localizable RecurringRewardsTask::Title() const { return {GetLocaKey(Type) + "_TITLE"}; }

// Goes from the special cases to the general one, and the first that fits decides. The order
// matters because several fields can be filled at once: a task with a technology gets the _WITH_ID
// text even if IsDuration is set.
Localizable RecurringRewardsTask::Description() const {
    using enum RecurringTaskType;
    if (Type == Unknown) {
        return {"Events.UnknownTask"};
    }
    const std::string key = GetLocaKey(Type);
    const bool hasManyKinds = Type == StartProductionDefense || Type == StartProductionShip || Type == SendFleet;
    // These types can ask for one technology or for no particular one. Without a technology the
    // plain key is used and the amount is not passed on: SendFleet with Amount 5 gives
    // LOCA_TASK_SEND_FLEET. This has to come before the general case, which would add _AMOUNT.
    if (hasManyKinds && !Technology && Amount >= 1) {
        return {key};
    }
    // A resource wins over a technology if both are set, and the amount comes first among the
    // arguments, then the name.
    if (ResourceType != zorna::ResourceType::Unknown) {
        return {key + "_WITH_ID", {ToStringWithCulture(Amount), Localize(ResourceType)}};
    }
    // A level technology is asked for by level, others by number. StartResearch with such a
    // technology and Level 3 gives LOCA_TASK_START_RESEARCH_WITH_ID with 3 and the technology's
    // name; Amount plays no part there.
    if (Technology) {
        return {key + "_WITH_ID",
            {ToStringWithCulture(Technology->IsLevelTechnology() ? Level : Amount), Technology->Name}};
    }
    if (IsDuration) {
        constexpr std::int64_t kHour = 3600;
        // Amount is in seconds here, and the division drops a part of an hour: 7200 gives 2, and
        // 5400 gives 1.
        return {key + "_DURATION", {Amount / kHour}};
    }
    // CollectDebrisField with Amount 3 gives LOCA_TASK_COLLECT_DEBRIS_AMOUNT with 3 as its
    // argument; with Amount 0 it gives the plain key.
    return Amount >= 1 ? Localizable(key + "_AMOUNT", {ToStringWithCulture(Amount)}) : Localizable(key);
}

template <>
const RecordTable& Wire<RecurringRewardsTask>() {
    using T = RecurringRewardsTask;
    // Description takes a null Technology to mean that the task names none, so the converter's
    // handling of ids decides which text is shown.
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"type", &T::Type},
        {"tritium", &T::Tritium},
        {"technologyId", &T::Technology, TechnologyConverter::IgnoreDefaultId()},
        {"level", &T::Level},
        {"amount", &T::Amount},
        {"resource", &T::ResourceType},
        {"isDuration", &T::IsDuration},
    });
    return table;
}

template <>
const RecordTable& Wire<RecurringRewardsTier>() {
    using T = RecurringRewardsTier;
    static const RecordTable table = TableFor<T>({{"id", &T::Id}, {"tritiumAmount", &T::TritiumAmount}});
    return table;
}

template <>
const RecordTable& Wire<RecurringRewardsReward>() {
    using T = RecurringRewardsReward;
    // Technology, item and officer come as ids and are turned into shared static objects by their
    // converters. The tier field stays a plain id; EventsModel::Claim compares it with the ids of
    // finished tiers.
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"rewardType", &T::RewardType},
        {"tier", &T::Tier},
        {"specialReward", &T::SpecialReward},
        {"technologyId", &T::Technology, TechnologyConverter::IgnoreDefaultId()},
        {"itemId", &T::Item, ItemConverter::IgnoreDefaultId()},
        {"level", &T::Level},
        {"amount", &T::Amount},
        {"resources", &T::Resources},
        {"officerId", &T::Officer, OfficerConverter::IgnoreDefaultId()},
        {"days", &T::Days},
    });
    return table;
}

template <>
const RecordTable& Wire<RecurringRewards>() {
    using T = RecurringRewards;
    // The day is counted from 1 as far as EndOfDay is concerned: day 1 ends 24 hours after
    // StartTime, day 3 after 72 hours. The tables for tasks and tiers stand above this one because
    // the header does not declare them, and a specialization must be declared before its first
    // use.
    static const RecordTable table = TableFor<T>({
        {"startTime", &T::StartTime, UnixTime()},
        {"endTime", &T::EndTime, UnixTime()},
        {"currentDay", &T::CurrentDay},
        {"totalDays", &T::TotalDays},
        {"dailyTritiumLimit", &T::DailyTritiumLimit},
        {"tasks", &T::Tasks},
        {"rewards", &T::Rewards},
        {"tiers", &T::Tiers},
    });
    return table;
}

template <>
const EnumTable& TableOf<RecurringRewardProgressTask::RewardStatusType>() {
    using enum RecurringRewardProgressTask::RewardStatusType;
    // Unknown is also the status of a new record and has no wire name of its own.
    // EventsModel::Finish sets Done without waiting for the server.
    static const EnumTable table(
        Unknown, {{Unknown, "Unknown"}, {Active, "Active", {.wire = "active"}}, {Done, "Done", {.wire = "done"}}});
    return table;
}

template <>
const RecordTable& Wire<RecurringRewardProgressTask>() {
    using T = RecurringRewardProgressTask;
    static const RecordTable table = TableFor<T>({{"id", &T::Id}, {"status", &T::Status}});
    return table;
}

template <>
const RecordTable& Wire<RecurringRewardProgressTier>() {
    using T = RecurringRewardProgressTier;
    // The claimed reward is optional, and its absence carries meaning: the tier is finished, but
    // no reward has been chosen.
    static const RecordTable table =
        TableFor<T>({{"id", &T::Id}, {"claimedReward", &T::ClaimedReward}, {"specialClaimed", &T::SpecialClaimed}});
    return table;
}

// Gives the first entry with this id, or null. The pointer leads into FinishedTiers and is lost
// when that list changes, as it does in EventsModel::Claim.
const RecurringRewardProgressTier* RecurringRewardProgress::Finished(std::int64_t tierId) const {
    const auto tier = std::ranges::find(FinishedTiers, tierId, &RecurringRewardProgressTier::Id);
    return tier != FinishedTiers.end() ? &*tier : nullptr;
}

bool RecurringRewardProgress::HasClaimed(std::int64_t tierId) const {
    const auto* finished = Finished(tierId);
    // Tests whether a reward is present, not its value, so a reward with id 0 would count as
    // claimed. An entry for tier 2 without a reward gives false, just like no entry at all.
    return finished != nullptr && finished->ClaimedReward;
}

template <>
const RecordTable& Wire<RecurringRewardProgress>() {
    using T = RecurringRewardProgress;
    // EventsModel decides from the current tritium, not from the current tier, whether a tier can
    // be claimed. Finished tiers then show which of those are already used up.
    static const RecordTable table = TableFor<T>({
        {"currentTritium", &T::CurrentTritium},
        {"currentTier", &T::CurrentTier},
        {"tasks", &T::Tasks},
        {"finishedTiers", &T::FinishedTiers},
    });
    return table;
}

}  // namespace zorna
