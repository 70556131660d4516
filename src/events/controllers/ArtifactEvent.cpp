#include <array>

#include "api/staticdata/StaticData.h"
#include "core/time/ServerDateTime.h"
#include "events/controllers/EventsController.h"
#include "events/models/ArtifactShopEventModel.h"

/// No server offers the artefact fair yet. Until one does, this is what it looks like.
namespace zorna {
namespace {

struct SampleReward {
    std::int64_t Price;
    /// The place of the item in the list of all items.
    std::size_t Item;
};
struct SampleTier {
    std::int64_t Id;
    std::array<SampleReward, 3> Rewards;
    std::optional<SampleReward> Special;
};
const SampleTier kTiers[] = {
    {10, {{{101, 1}, {102, 2}, {103, 3}}}, {}},
    {20, {{{201, 25}, {202, 26}, {203, 27}}}, SampleReward{200, 24}},
    {30, {{{301, 28}, {302, 29}, {303, 30}}}, SampleReward{200, 24}},
    {40, {{{401, 32}, {402, 34}, {403, 33}}}, SampleReward{400, 31}},
    {50, {{{501, 34}, {502, 35}, {503, 36}}}, SampleReward{500, 37}},
};

std::shared_ptr<const Static::Item> ItemAt(std::size_t place) {
    const StaticData* data = StaticData::FindCurrent();
    return data != nullptr && place < data->Items->size() ? data->Items.Value()[place] : nullptr;
}

/// The reward of a sample; nothing when the server does not have its item.
std::optional<ArtifactShop::Reward> RewardOf(const SampleTier& tier, const SampleReward& reward) {
    const auto item = ItemAt(reward.Item);
    return item ? std::optional(ArtifactShop::Reward{reward.Price, tier.Id, reward.Price, item}) : std::nullopt;
}

}  // namespace

Observable<ArtifactShop::Definition> EventsController::GetArtifactEvent() {
    using std::chrono::hours;
    const TimePoint now = ServerDateTime::UtcNow();
    ArtifactShop::Definition event{
        .StartTime = now - hours(1), .EndTime = now + hours(1), .MaxDiscoveries = 69, .MaxArtifacts = 420};
    for (const SampleTier& sample : kTiers) {
        ArtifactShop::Tier tier{.Id = sample.Id, .Index = sample.Id / 10};
        for (const SampleReward& each : sample.Rewards) {
            if (const auto reward = RewardOf(sample, each)) {
                tier.Rewards.push_back(*reward);
            }
        }
        if (sample.Special) {
            tier.CommandingStaffReward = RewardOf(sample, *sample.Special);
        }
        event.Tiers.push_back(std::move(tier));
    }
    if (m_artifacts.Tiers()->empty()) {
        m_artifacts.Assign(event);
    }
    GetArtifactEventProgress();
    return AtEndOfFrame<ArtifactShop::Definition>(event);
}

Observable<SuccessOrLocalizableError<ArtifactShop::State>> EventsController::GetArtifactEventProgress() {
    using enum ArtifactShop::Progress::ProgressState;
    const ArtifactShop::State state{.Artifacts = 799,
        .CurrentDiscoveries = 123,
        .BonusDiscoveries = 99,
        .Progress = {{10, Claimed, ItemAt(1)}, {20, Claimed, ItemAt(26)}, {30, Active}, {40, Locked}, {50, Locked}}};
    if (m_artifacts.Progress()->empty()) {
        m_artifacts.Assign(state);
    }
    return AtEndOfFrame<SuccessOrLocalizableError<ArtifactShop::State>>(state);
}

}  // namespace zorna
