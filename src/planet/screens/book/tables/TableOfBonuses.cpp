#include "api/staticdata/records/Technology.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "planet/records/TechnologyBonus.h"
#include "planet/screens/book/tables/BookTable.h"

namespace zorna {
namespace {

CellContent Bonus(std::optional<double> added) {
    const double value = added.value_or(0);
    return {ToStringWithCulture(value), value > 0 ? 1 : value < 0 ? -1 : 0};
}

std::string LinesOf(const std::vector<RapidFire::RapidFireEffect>& effects, const char* key) {
    std::string lines;
    for (const auto& effect : effects) {
        const std::string unit = effect.Technology ? EscapeMarkup(effect.Technology->Name) : "";
        lines +=
            WordTables::Text(key, {unit, ToStringWithCulture(effect.Percentage), std::int64_t{effect.Value}}) + "\n";
    }
    return lines;
}

}  // namespace

BookTable TableOfBonuses(const TechnologyBonus& bonus, bool hasLifeforms) {
    const std::pair<const char*, std::optional<TechnologyBonus::BonusEffect>> effects[] = {
        {"LOCA_TECHINFO_STRUCTURE_POINTS", bonus.IntegralStructure},
        {"LOCA_TECHINFO_SHILDPOWER", bonus.ShieldStrength},
        {"LOCA_TECHINFO_ATTACKPOWER", bonus.AttackStrength},
        {"LOCA_TECHINFO_BASESPEED", bonus.Speed},
        {"LOCA_TECHINFO_CARGO_CAPACITY", bonus.CargoCapacity},
        {"LOCA_TECHINFO_FUEL_NEEDED", bonus.FuelConsumption},
    };
    BookTable table{{""}, {}};
    for (const char* title : {"Generic.TotalValue", "LOCA_ALL_BASE", "LOCA_ALL_RESEARCH_BONUS",
             "LOCA_ALL_CHARACTERCLASS_BONUS", "LOCA_ALLIANCE_CLASS_BONUS"}) {
        table.Titles.push_back(WordTables::Text(title));
    }
    if (hasLifeforms) {
        table.Titles.push_back(WordTables::Text("LOCA_LIFEFORM_BONUS"));
    }
    for (const auto& [name, effect] : effects) {
        if (!effect) {
            continue;
        }
        table.Cells.push_back({WordTables::Text(name)});
        table.Cells.push_back({ToStringWithCulture(effect->Value)});
        table.Cells.push_back({ToStringWithCulture(effect->BaseValue)});
        table.Cells.push_back(Bonus(effect->TechBonus.ResearchBonus));
        table.Cells.push_back(Bonus(effect->TechBonus.CharacterClassBonus));
        table.Cells.push_back(Bonus(effect->TechBonus.AllianceClassBonus));
        if (hasLifeforms) {
            table.Cells.push_back(Bonus(effect->TechBonus.LifeFormBonus));
        }
    }
    return table;
}

std::string RapidFireOf(const TechnologyBonus& bonus) {
    if (!bonus.RapidFire) {
        return {};
    }
    return LinesOf(bonus.RapidFire->Against, "TechDetails.RapidFire.Against") +
           LinesOf(bonus.RapidFire->From, "TechDetails.RapidFire.From");
}

}  // namespace zorna
