#include "shop/records/Officer.h"

#include "core/json/Record.h"
#include "core/json/TimeForms.h"

namespace zorna {

template <>
const RecordTable& Wire<Officer>() {
    static const RecordTable table =
        TableFor<Officer>({{"officerId", &Officer::Type}, {"expires", &Officer::Expires, UnixTime()}});
    return table;
}

}  // namespace zorna
