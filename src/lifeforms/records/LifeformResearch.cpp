#include "lifeforms/records/LifeformResearch.h"

#include <algorithm>

#include "api/staticdata/IdConverters.h"
#include "core/enums/EnumTable.h"
#include "core/enums/Galaxy.h"
#include "core/json/Record.h"

namespace zorna {
namespace {

template <class Records, class Id, class Member>
auto FindIn(const Records& records, Id id, Member member) {
    const auto found = std::ranges::find(records, id, member);
    return found != records.end() ? &*found : nullptr;
}

}  // namespace

template <>
const EnumTable& TableOf<LifeformTechtreeSlotState>() {
    using enum LifeformTechtreeSlotState;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.sprite = "lock_white"}},
            {Locked, "Locked", {.sprite = "lock_white"}},
            {Free, "Free", {.sprite = "lock_white"}},
            {NonSelectable, "NonSelectable", {.sprite = "lock_white"}},
            {Active, "Active"},
            {Inactive, "Inactive"},
        });
    return table;
}

std::int64_t LifeformResearchTierSlot::SumRequiredPopulation() const {
    std::int64_t sum = 0;
    for (const auto& required : RequiredPopulation) {
        sum += required.Amount;
    }
    return sum;
}

LifeformTechtreeSlotState LifeformResearchTierSlot::StateWith(double population) const {
    using enum LifeformTechtreeSlotState;
    if (!LockedReasons.empty() || (Technology && RequiredPopulation.empty())) {
        return Locked;
    }
    return Technology ? HasEnough(population) ? Active : Inactive : HasEnough(population) ? Free : NonSelectable;
}

const LifeformResearchTierSlot* LifeformResearchTier::FindSlot(std::int32_t slot) const {
    return FindIn(Slots, slot, &LifeformResearchTierSlot::SlotId);
}

const LifeformTechAction* LifeformResearchTier::FindAction(PositionActionType type) const {
    return FindIn(Actions, type, &LifeformTechAction::Type);
}

bool LifeformResearchTier::IsAnyChosen() const {
    return std::ranges::any_of(Slots, [](const LifeformResearchTierSlot& slot) { return slot.Technology != nullptr; });
}

const LifeformResearchTier* Find(const LifeformResearchTiers& tiers, LifeformTierTypes tier) {
    return FindIn(tiers, tier, &LifeformResearchTier::Tier);
}

std::vector<TimePoint> ChangesOf(const LifeformResearchTiers& tiers, TimePoint now) {
    std::vector<TimePoint> changes;
    for (const LifeformResearchTier& tier : tiers) {
        for (const LifeformTechAction& action : tier.Actions) {
            if (action.PossibleUntil && *action.PossibleUntil > now) {
                changes.push_back(*action.PossibleUntil);
            }
            for (const auto& reason : action.NotPossibleReasons) {
                if (reason.Cooldown) {
                    changes.push_back(*reason.Cooldown);
                }
            }
        }
    }
    return changes;
}

template <>
const RecordTable& Wire<RequiredPopulation>() {
    using T = RequiredPopulation;
    static const RecordTable table = TableFor<T>({{"tier", &T::Tier}, {"amount", &T::Amount}});
    return table;
}

template <>
const RecordTable& Wire<LifeformResearchTierSlot>() {
    using T = LifeformResearchTierSlot;
    static const RecordTable table = TableFor<T>({
        {"slot", &T::SlotId},
        {"requiredPopulation", &T::RequiredPopulation},
        {"lockedReasons", &T::LockedReasons},
        {"technologyId", &T::Technology, TechnologyConverter()},
    });
    return table;
}

template <>
const RecordTable& Wire<LifeformResearchTier>() {
    using T = LifeformResearchTier;
    static const RecordTable table = TableFor<T>({{"tier", &T::Tier}, {"actions", &T::Actions}, {"slots", &T::Slots}});
    return table;
}

template <>
const RecordTable& Wire<LifeformTechtreeSelectOptionTechnology>() {
    using T = LifeformTechtreeSelectOptionTechnology;
    static const RecordTable table = TableFor<T>({
        {"technologyId", &T::Technology, TechnologyConverter()},
        {"technologyLevel", &T::TechnologyLevel},
        {"chance", &T::ActivationChance},
        {"artifactCosts", &T::ArtifactCosts, SkipNull()},
        {"notPossibleReasons", &T::NotPossibleReasons, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<LifeformTechtreeSelectOption>() {
    using T = LifeformTechtreeSelectOption;
    static const RecordTable table = TableFor<T>({{"option", &T::Option}, {"technologies", &T::Technologies}});
    return table;
}

}  // namespace zorna
