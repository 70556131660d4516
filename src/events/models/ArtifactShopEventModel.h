#pragma once

#include <memory>
#include <optional>

#include "core/collections/ValueList.h"
#include "core/streams/ReactiveProperty.h"
#include "core/time/Clock.h"

namespace zorna {

namespace Static {
struct Item;
}

namespace ArtifactShop {

struct TimeFrame {
    TimePoint StartTime = TimePoint::max();
    TimePoint EndTime = TimePoint::min();
    bool operator==(const TimeFrame&) const = default;
};
struct Artifacts {
    std::int64_t Current = 0;
    std::int64_t Max = 0;
    bool operator==(const Artifacts&) const = default;
};
struct Discoveries {
    std::int64_t Current = 0;
    std::int64_t Max = 0;
    std::int64_t Bonus = 0;
    bool operator==(const Discoveries&) const = default;
};
struct Reward {
    std::int64_t Id = 0;
    std::int64_t TierId = 0;
    /// The price in artifacts.
    std::int64_t Price = 0;
    std::shared_ptr<const Static::Item> Item;
    bool operator==(const Reward&) const = default;
};
struct Tier {
    std::int64_t Id = 0;
    /// The number that players know it by.
    std::int64_t Index = 0;
    std::vector<Reward> Rewards;
    /// An extra reward that comes with whatever is bought in the tier, for players who have all officers.
    std::optional<Reward> CommandingStaffReward;
    bool operator==(const Tier&) const = default;
};
/// How far the player is in one tier.
struct Progress {
    enum class ProgressState { None, Claimed, Active, Locked };

    std::int64_t TierId = 0;
    ProgressState State = ProgressState::None;
    std::shared_ptr<const Static::Item> ClaimedReward;
    bool SpecialClaimed = false;
    bool operator==(const Progress&) const = default;
};

/// What the event offers.
struct Definition {
    TimePoint StartTime;
    TimePoint EndTime;
    std::int64_t MaxDiscoveries = 0;
    std::int64_t MaxArtifacts = 0;
    std::vector<Tier> Tiers;
};
/// What the player has in the event.
struct State {
    std::int64_t Artifacts = 0;
    std::int64_t CurrentDiscoveries = 0;
    std::int64_t BonusDiscoveries = 0;
    std::vector<ArtifactShop::Progress> Progress;
};

}  // namespace ArtifactShop

/// The event in which the player spends artifacts, one reward a tier.
class ArtifactShopEventModel final {
public:
    ArtifactShopEventModel();

    void Assign(const ArtifactShop::Definition& definition);
    void Assign(const ArtifactShop::State& state);

    const ReactiveProperty<ArtifactShop::TimeFrame>& TimeFrame() const { return m_timeFrame; }
    const ReactiveProperty<ValueList<ArtifactShop::Tier>>& Tiers() const { return m_tiers; }
    const ReactiveProperty<ValueList<ArtifactShop::Progress>>& Progress() const { return m_progress; }
    /// The tier whose rewards can be bought now.
    const ReactiveProperty<std::optional<ArtifactShop::Tier>>& ActiveTier() const { return m_activeTier; }
    const ReactiveProperty<ArtifactShop::Artifacts>& ArtifactsAmount() const { return m_artifacts; }
    const ReactiveProperty<ArtifactShop::Discoveries>& DiscoveriesAmount() const { return m_discoveries; }

    const ArtifactShop::Tier* FindTier(std::int64_t id) const;
    const ArtifactShop::Progress* FindProgress(std::int64_t tierId) const;

private:
    ReactiveProperty<ArtifactShop::TimeFrame> m_timeFrame;
    ReactiveProperty<ValueList<ArtifactShop::Tier>> m_tiers;
    ReactiveProperty<ValueList<ArtifactShop::Progress>> m_progress;
    ReactiveProperty<std::optional<ArtifactShop::Tier>> m_activeTier;
    ReactiveProperty<ArtifactShop::Artifacts> m_artifacts;
    ReactiveProperty<ArtifactShop::Discoveries> m_discoveries;
    Lifetime m_lifetime;
};

}  // namespace zorna
