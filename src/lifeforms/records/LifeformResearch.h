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
    /// Why no technology can be chosen for the slot yet.
    NotPossibleReasons LockedReasons;
    /// The technology in the slot; none while the slot is empty.
    std::shared_ptr<const Static::Technology> Technology;

    /// How many people the slot needs, in all tiers together.
    std::int64_t SumRequiredPopulation() const;
    bool HasEnough(double population) const { return population >= static_cast<double>(SumRequiredPopulation()); }
    /// The state of the slot when its tier has so many people.
    LifeformTechtreeSlotState StateWith(double population) const;
    bool operator==(const LifeformResearchTierSlot&) const = default;
};
template <>
const RecordTable& Wire<LifeformResearchTierSlot>();

struct LifeformResearchTier {
    LifeformTierTypes Tier = LifeformTierTypes::Unknown;
    std::vector<LifeformTechAction> Actions;
    std::vector<LifeformResearchTierSlot> Slots;

    // Both give nothing when the tier has no such slot or action.
    const LifeformResearchTierSlot* FindSlot(std::int32_t slot) const;
    const LifeformTechAction* FindAction(PositionActionType type) const;
    bool IsAnyChosen() const;
    bool operator==(const LifeformResearchTier&) const = default;
};
template <>
const RecordTable& Wire<LifeformResearchTier>();

using LifeformResearchTiers = std::vector<LifeformResearchTier>;
const LifeformResearchTier* Find(const LifeformResearchTiers& tiers, LifeformTierTypes tier);
/// The times at which actions of the tiers become possible, or are no longer. A cooldown that should be over by now is
/// among them: the server may have been asked a moment too early.
std::vector<TimePoint> ChangesOf(const LifeformResearchTiers& tiers, TimePoint now);

/// What an option can bring into a slot.
struct LifeformTechtreeSelectOptionTechnology {
    std::shared_ptr<const Static::Technology> Technology;
    std::int64_t TechnologyLevel = 0;
    /// The chance to get this technology, in percent.
    std::int32_t ActivationChance = 0;
    std::int64_t ArtifactCosts = 0;
    zorna::NotPossibleReasons NotPossibleReasons;
};

/// A way to fill a slot.
struct LifeformTechtreeSelectOption {
    LifeformTechtreeSlotSelectionOptionTypes Option = LifeformTechtreeSlotSelectionOptionTypes::Unknown;
    std::vector<LifeformTechtreeSelectOptionTechnology> Technologies;
};
template <>
const RecordTable& Wire<LifeformTechtreeSelectOption>();

using LifeformTechtreeSelectOptions = std::vector<LifeformTechtreeSelectOption>;

}  // namespace zorna
