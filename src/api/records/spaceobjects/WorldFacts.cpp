#include "api/records/spaceobjects/WorldFacts.h"

#include "core/enums/SpaceObjects.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<Fields>() {
    static const RecordTable table = TableFor<Fields>({
        {"used", &Fields::Used},
        {"total", &Fields::Total},
    });
    return table;
}

template <>
const RecordTable& Wire<Temperature>() {
    static const RecordTable table = TableFor<Temperature>({
        {"min", &Temperature::Min},
        {"max", &Temperature::Max},
    });
    return table;
}

template <>
const RecordTable& Wire<SiblingSpaceObject>() {
    static const RecordTable table = TableFor<SiblingSpaceObject>({
        {"id", &SiblingSpaceObject::Id},
        {"type", &SiblingSpaceObject::Type},
    });
    return table;
}

}  // namespace zorna
