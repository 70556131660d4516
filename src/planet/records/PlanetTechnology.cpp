/*
 * Gives a technology record its identity, its equality and its JSON bindings. Identity says which
 * record is meant and rests on two ids; equality says whether the content changed and looks at
 * nearly all members. The small tables for workload and research network describe types that are
 * nested in PlanetTechnology.
 */
#include "planet/records/PlanetTechnology.h"

#include <tuple>

#include "api/staticdata/IdConverters.h"
#include "core/enums/Resources.h"
#include "core/enums/Technologies.h"
#include "core/json/Record.h"
#include "planet/records/WorkloadOverload.h"

namespace zorna {

std::int64_t PlanetTechnology::TechnologyId() const { return Technology ? Technology->Id : 0; }

// Covers general and lifeform buildings alike, as IsResearch does for research; code that needs
// just one of the kinds has to look at Types.
bool PlanetTechnology::IsBuilding() const {
    return Types == BuildTypes::Building || Types == BuildTypes::LifeformBuilding;
}

bool PlanetTechnology::IsResearch() const {
    return Types == BuildTypes::Research || Types == BuildTypes::LifeformResearch;
}

bool PlanetTechnology::operator==(const PlanetTechnology& other) const {
    const auto compared = [](const PlanetTechnology& each) {
        // std::tie makes tuples of references, so no lists are copied. For Technology the pointers
        // are compared, not what they point to: two separate objects with the same id are unequal.
        // A new member counts only once it is added here.
        return std::tie(each.Technology, each.PlanetId, each.RequirementsMet, each.Types, each.Level, each.Upgrade,
            each.Demolish, each.Consumption, each.Production, each.RequiredSpace, each.ProvidedSpace, each.SubTypes,
            each.Amount, each.Build, each.Workload, each.BonusLevel);
    };
    return compared(*this) == compared(other);
}

// A record without a technology has id 0, so on planet 7 its identity is {0, 7}.
std::pair<std::int64_t, std::int64_t> IdentityOf(const PlanetTechnology& technology) {
    return {technology.TechnologyId(), technology.PlanetId};
}

template <>
const RecordTable& Wire<WorkloadOptions>() {
    static const RecordTable table =
        TableFor<WorkloadOptions>({{"value", &WorkloadOptions::Value}, {"overload", &WorkloadOptions::Overload}});
    return table;
}

template <>
const RecordTable& Wire<WorkloadInformation>() {
    using T = WorkloadInformation;
    static const RecordTable table = TableFor<T>({{"current", &T::Current}, {"options", &T::Options}});
    return table;
}

template <>
const RecordTable& Wire<ResearchNetwork>() {
    static const RecordTable table =
        TableFor<ResearchNetwork>({{"researchLaboratoryLevelSum", &ResearchNetwork::ResearchLaboratoryLevelSum}});
    return table;
}

template <>
const RecordTable& Wire<PlanetTechnology>() {
    using T = PlanetTechnology;
    // The integers marked SkipNull() start at 0 and have no empty state, while upgrade, demolish,
    // build and workload are optional.
    static const RecordTable table = TableFor<T>({
        {"id", &T::Technology, TechnologyConverter()},
        {"planetId", &T::PlanetId},
        {"requirementsMet", &T::RequirementsMet},
        {"buildingPossible", &T::BuildingPossible},
        {"type", &T::Types},
        {"level", &T::Level, SkipNull()},
        {"upgrade", &T::Upgrade},
        {"demolish", &T::Demolish},
        {"consumption", &T::Consumption},
        {"production", &T::Production},
        {"requiredSpace", &T::RequiredSpace, SkipNull()},
        {"providedSpace", &T::ProvidedSpace, SkipNull()},
        {"subTypes", &T::SubTypes},
        {"amount", &T::Amount, SkipNull()},
        {"build", &T::Build},
        {"workload", &T::Workload},
        {"bonusLevel", &T::BonusLevel, SkipNull()},
        {"researchNetwork", &T::ResearchNetwork},
    });
    return table;
}

}  // namespace zorna
