#include "core/values/Coordinate.h"

#include <tuple>

#include "core/collections/Hash.h"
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

std::uint32_t HashOf(const Coordinate& place) { return HashOf(std::tuple(place.Galaxy, place.System, place.Position)); }

}  // namespace zorna
