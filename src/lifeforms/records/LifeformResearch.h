#pragma once

#include "core/enums/Lifeforms.h"
#include "galaxy/records/LifeformTechAction.h"

namespace zorna {

enum class LifeformTechtreeSlotState { Unknown = -1, Locked, Free, NonSelectable, Active, Inactive };
template <>
const EnumTable& TableOf<LifeformTechtreeSlotState>();

/// How many people of a tier are needed.
struct RequiredPopulation {
    LifeformTierTypes Tier = LifeformTierTypes::Unknown;
    std::int64_t Amount = 0;
    bool operator==(const RequiredPopulation&) const = default;
};
template <>
const RecordTable& Wire<RequiredPopulation>();

struct LifeformResearchTierSlot {
    std::int32_t SlotId = 0;
    std::vector<zorna::RequiredPopulation> RequiredPopulation;
    /// Why nothing can be chosen for it yet.
    NotPossibleReasons LockedReasons;
    /// None while the slot is empty.
    std::shared_ptr<const Static::Technology> Technology;

    /// Of all tiers that it names.
    std::int64_t SumRequiredPopulation() const;
    bool HasEnough(double population) const { return population >= static_cast<double>(SumRequiredPopulation()); }
    /// With so many people in its tier.
    LifeformTechtreeSlotState StateWith(double population) const;
    bool operator==(const LifeformResearchTierSlot&) const = default;
};
template <>
const RecordTable& Wire<LifeformResearchTierSlot>();

struct LifeformResearchTier {
    LifeformTierTypes Tier = LifeformTierTypes::Unknown;
    std::vector<LifeformTechAction> Actions;
    std::vector<LifeformResearchTierSlot> Slots;

    // Nothing for what is not there.
    const LifeformResearchTierSlot* FindSlot(std::int32_t slot) const;
    const LifeformTechAction* FindAction(PositionActionType type) const;
    bool IsAnyChosen() const;
    bool operator==(const LifeformResearchTier&) const = default;
};
template <>
const RecordTable& Wire<LifeformResearchTier>();

using LifeformResearchTiers = std::vector<LifeformResearchTier>;
const LifeformResearchTier* Find(const LifeformResearchTiers& tiers, LifeformTierTypes tier);
/// When something becomes possible, or is no longer. What should be possible by now, but is not, is one of them: the
/// server may have been asked a moment too early.
std::vector<TimePoint> ChangesOf(const LifeformResearchTiers& tiers, TimePoint now);

/// What an option can bring into a slot.
struct LifeformTechtreeSelectOptionTechnology {
    std::shared_ptr<const Static::Technology> Technology;
    std::int64_t TechnologyLevel = 0;
    /// In percent.
    std::int32_t ActivationChance = 0;
    std::int64_t ArtifactCosts = 0;
    zorna::NotPossibleReasons NotPossibleReasons;
};
template <>
const RecordTable& Wire<LifeformTechtreeSelectOptionTechnology>();

/// A way to fill a slot.
struct LifeformTechtreeSelectOption {
    LifeformTechtreeSlotSelectionOptionTypes Option = LifeformTechtreeSlotSelectionOptionTypes::Unknown;
    std::vector<LifeformTechtreeSelectOptionTechnology> Technologies;
};
template <>
const RecordTable& Wire<LifeformTechtreeSelectOption>();

using LifeformTechtreeSelectOptions = std::vector<LifeformTechtreeSelectOption>;

}  // namespace zorna
