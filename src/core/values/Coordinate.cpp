#include "core/values/Coordinate.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<Coordinate>() {
    static const RecordTable table = TableFor<Coordinate>({
        {"galaxy", &Coordinate::Galaxy},
        {"system", &Coordinate::System},
        {"position", &Coordinate::Position},
    });
    return table;
}

}  // namespace zorna
