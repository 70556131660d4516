/*
 * Compares what goes on at a place and binds it to JSON; the technology may be null in both.
 */
#include "planet/records/Status.h"

#include "api/staticdata/IdConverters.h"
#include "core/enums/BuildLists.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/Record.h"

namespace zorna {

bool Status::operator==(const Status& other) const {
    // Two nulls or the same pointer are equal at once. The contents are compared only when both
    // pointers are set, so null is never dereferenced.
    return Type == other.Type && Mode == other.Mode &&
           (Technology == other.Technology || (Technology && other.Technology && *Technology == *other.Technology));
}

template <>
const RecordTable& Wire<Status>() {
    static const RecordTable table = TableFor<Status>({
        {"type", &Status::Type},
        {"mode", &Status::Mode, SkipNull()},
        {"technologyId", &Status::Technology, TechnologyConverter()},
    });
    return table;
}

}  // namespace zorna
