#include "planet/screens/construction/technology/UnitStatsDisplay.h"

#include "api/staticdata/records/Technology.h"
#include "core/enums/Classes.h"
#include "core/formatting/Numbers.h"
#include "core/results/Report.h"
#include "planet/controllers/PlanetController.h"
#include "planet/records/PlanetTechnology.h"

namespace zorna {
namespace {

std::string Whole(std::optional<double> value) { return ToStringWithCulture(value.value_or(0)); }

}  // namespace

void UnitStatsDisplay::Show(const PlanetTechnology& technology) {
    if (IdentityOf(technology) != m_shown) {
        // This also lets go of a request for the unit before, so that its answer is not shown for this one.
        Hide();
        m_shown = IdentityOf(technology);
    }
    // The details of a unit follow its short record, and are no change of it.
    const bool hadDetails = std::exchange(m_hasDetails, technology.Build.has_value());
    if (!m_request.IsDisposed() || (!hadDetails && !m_stats.empty())) {
        return;
    }
    m_request = m_planetController->UpdateTechnologyBonuses(technology.TechnologyId())
                    .SubscribeOnce([this, technology](const SuccessOrError<TechnologyBonus>& bonus) {
                        if (bonus.IsSuccess() && technology.Technology) {
                            ShowBonuses(technology, bonus.Success());
                        }
                    });
}

void UnitStatsDisplay::Hide() {
    m_request.Dispose();
    m_shown = {};
    m_effects.clear();
    m_stats.clear();
    m_parts.clear();
    m_opened = -1;
    emit StatsChanged();
    emit PartsChanged();
}

void UnitStatsDisplay::ShowBonuses(const PlanetTechnology& technology, const TechnologyBonus& bonus) {
    const Static::SpecificTechnologyData& base = technology.Technology->SpecificData;
    const int opened = std::exchange(m_opened, -1);
    m_effects.clear();
    m_stats.clear();
    const auto add = [this](bool isThere, const char* name, const std::optional<TechnologyBonus::BonusEffect>& effect) {
        if (isThere && effect) {
            m_effects.emplace_back(name, *effect);
            m_stats.append(QVariant::fromValue(UnitStat(name, FormatNumberAbbreviated(effect->Value))));
        }
    };
    add(base.BaseStructuralIntegrity.has_value(), "LOCA_TECHINFO_STRUCTURE_POINTS", bonus.IntegralStructure);
    add(base.BaseShieldStrength.has_value(), "LOCA_TECHINFO_SHILDPOWER", bonus.ShieldStrength);
    add(base.BaseAttackStrength.has_value(), "LOCA_TECHINFO_ATTACKPOWER", bonus.AttackStrength);
    add(base.BaseSpeed.has_value(), "LOCA_TECHINFO_BASESPEED", bonus.Speed);
    add(base.BaseCargoCapacity.has_value(), "LOCA_TECHINFO_CARGO_CAPACITY", bonus.CargoCapacity);
    add(base.BaseFuelCapacity.has_value(), "LOCA_TECHINFO_FUEL_NEEDED", bonus.FuelConsumption);
    emit StatsChanged();
    ShowUnitDetailsToolTip(opened);
}

void UnitStatsDisplay::ShowUnitDetailsToolTip(int stat) {
    const bool isOpening = stat != m_opened && stat >= 0 && stat < static_cast<int>(m_effects.size());
    m_opened = isOpening ? stat : -1;
    m_parts.clear();
    if (isOpening) {
        const TechnologyBonus::BonusEffect& effect = m_effects[static_cast<std::size_t>(stat)].second;
        const std::pair<const char*, std::string> parts[] = {
            {"UnitStats.Base", ToStringWithCulture(effect.BaseValue)},
            {"UnitStats.Research", Whole(effect.TechBonus.ResearchBonus)},
            {"UnitStats.PlayerClass", Whole(effect.TechBonus.CharacterClassBonus)},
            {"UnitStats.AllianceClass", Whole(effect.TechBonus.AllianceClassBonus)},
            {"UnitStats.Lifeforms", Whole(effect.TechBonus.LifeFormBonus)},
            {"UnitStats.Total", ToStringWithCulture(effect.Value)},
        };
        for (const auto& [name, value] : parts) {
            m_parts.append(QVariant::fromValue(UnitStat(name, value)));
        }
    }
    emit PartsChanged();
}

}  // namespace zorna

#include "moc_UnitStatsDisplay.cpp"
