#include "planet/records/TechLevelItems.h"

#include "core/enums/Technologies.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<TechLevelItems>() {
    using T = TechLevelItems;
    static const RecordTable table = TableFor<T>({
        {"techID", &T::TechId},
        {"currentLevel", &T::CurrentLevel},
        {"type", &T::Types},
        {"levels", &T::Levels},
    });
    return table;
}

}  // namespace zorna
