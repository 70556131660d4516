/*
 * Keeps the artifact shop in observable properties, fed by two overloads: the definition brings
 * the time frame, limits and tiers, the player's state brings amounts and progress. The
 * constructor's subscription derives the active tier from both. That lookup runs when the progress
 * changes, so the definition has to be assigned before the state.
 */
#include "events/models/ArtifactShopEventModel.h"

#include <algorithm>

namespace zorna {

ArtifactShopEventModel::ArtifactShopEventModel() {
    m_progress
        .Subscribe([this](const auto& progress) {
            const auto active = std::ranges::find(
                progress, ArtifactShop::Progress::ProgressState::Active, &ArtifactShop::Progress::State);
            const auto* tier = active != progress.end() ? FindTier(active->TierId) : nullptr;
            // A copy, because the found tier lies inside m_tiers, whose list the next definition
            // replaces.
            m_activeTier = tier != nullptr ? std::optional(*tier) : std::nullopt;
        })
        .AddTo(m_lifetime);
}

void ArtifactShopEventModel::Assign(const ArtifactShop::Definition& definition) {
    m_timeFrame = {definition.StartTime, definition.EndTime};
    // Current belongs to the other overload and is carried over, so neither call wipes what the
    // other has set.
    m_artifacts = {m_artifacts->Current, definition.MaxArtifacts};
    m_discoveries = {m_discoveries->Current, definition.MaxDiscoveries, m_discoveries->Bonus};
    m_tiers = definition.Tiers;
}

void ArtifactShopEventModel::Assign(const ArtifactShop::State& state) {
    m_artifacts = {state.Artifacts, m_artifacts->Max};
    m_discoveries = {state.CurrentDiscoveries, m_discoveries->Max, state.BonusDiscoveries};
    m_progress = state.Progress;
}

const ArtifactShop::Tier* ArtifactShopEventModel::FindTier(std::int64_t id) const {
    const auto tier = std::ranges::find(m_tiers.Value(), id, &ArtifactShop::Tier::Id);
    return tier != m_tiers->end() ? &*tier : nullptr;
}

const ArtifactShop::Progress* ArtifactShopEventModel::FindProgress(std::int64_t tierId) const {
    const auto progress = std::ranges::find(m_progress.Value(), tierId, &ArtifactShop::Progress::TierId);
    return progress != m_progress->end() ? &*progress : nullptr;
}

}  // namespace zorna
