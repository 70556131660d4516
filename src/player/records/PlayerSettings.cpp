#include "player/records/PlayerSettings.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<PlayerSettings>() {
    static const RecordTable table = TableFor<PlayerSettings>({
        {"defaultEspionageProbeAmount", &PlayerSettings::DefaultEspionageProbeAmount},
        {"showDiscoveryWarning", &PlayerSettings::ShowDiscoveryWarning},
        {"canUseExodus", &PlayerSettings::CanUseExodus},
        {"planetMovesFree", &PlayerSettings::PlanetMovesFree},
    });
    return table;
}

}  // namespace zorna
