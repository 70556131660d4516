#include "shop/records/Officer.h"

#include <algorithm>

#include "core/enums/Officers.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"
#include "core/time/ServerDateTime.h"

namespace zorna {

template <>
const RecordTable& Wire<Officer>() {
    static const RecordTable table =
        TableFor<Officer>({{"officerId", &Officer::Type}, {"expires", &Officer::Expires, UnixTime()}});
    return table;
}

bool HasOfficer(const std::vector<Officer>& officers, StaticOfficerType type) {
    const auto officer = std::ranges::find(officers, type, &Officer::Type);
    return officer != officers.end() && officer->Expires > ServerDateTime::UtcNow();
}

}  // namespace zorna
