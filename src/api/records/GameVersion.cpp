#include "api/records/GameVersion.h"

#include "core/json/Record.h"
#include "core/json/SemanticVersionForm.h"

namespace zorna {

template <>
const RecordTable& Wire<GameVersion>() {
    static const RecordTable table = TableFor<GameVersion>({
        {"version", &GameVersion::Version},
        {"staticDataHash", &GameVersion::StaticDataHash},
        {"attackBlock", &GameVersion::IsAttackBlockActive},
    });
    return table;
}

}  // namespace zorna
