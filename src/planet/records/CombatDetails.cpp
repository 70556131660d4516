#include "planet/records/CombatDetails.h"

#include "api/staticdata/IdConverters.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<CombatDetail>() {
    using T = CombatDetail;
    static const RecordTable table = TableFor<T>({
        {"technologyId", &T::Technology, TechnologyConverter()},
        {"structuralIntegrity", &T::StructuralIntegrity},
        {"shieldStrength", &T::ShieldStrength},
        {"attackStrength", &T::AttackStrength},
        {"speed", &T::Speed},
        {"cargoCapacity", &T::CargoCapacity},
        {"fuelConsumption", &T::FuelConsumption},
    });
    return table;
}

}  // namespace zorna
