#include "lifeforms/screens/evolution/TierFace.h"

#include <algorithm>

#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {

QString NoteOn(const LifeformResearchTier& tier, double population) {
    const auto allAre = [&](LifeformTechtreeSlotState state) {
        return std::ranges::all_of(
            tier.Slots, [&](const LifeformResearchTierSlot& slot) { return slot.StateWith(population) == state; });
    };
    if (allAre(LifeformTechtreeSlotState::Locked)) {
        return ToText(WordTables::Text("Lifeforms.Techtree.PreviousTierNotFullyResearched"));
    }
    const bool isShort = std::ranges::all_of(tier.Slots,
        [&](const LifeformResearchTierSlot& slot) { return !slot.Technology && !slot.HasEnough(population); });
    if (isShort) {
        const double missing = static_cast<double>(tier.Slots.front().SumRequiredPopulation()) - population;
        return ToText(
            WordTables::Text("Lifeforms.Info.MoreLifeFormsOfTypeRequired", {FormatNumberAbbreviated(missing)}));
    }
    return {};
}

QString PeopleInWords(double population) {
    constexpr double kEverybody = 1e300;
    return population < kEverybody ? ToText(FormatNumberAbbreviated(population)) : QString();
}

}  // namespace zorna

#include "moc_TierFace.cpp"
