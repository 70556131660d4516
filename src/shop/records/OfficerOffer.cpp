#include "shop/records/OfficerOffer.h"

#include "core/enums/Officers.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"

namespace zorna {

template <>
const RecordTable& Wire<OfficerDuration>() {
    static const RecordTable table =
        TableFor<OfficerDuration>({{"duration", &OfficerDuration::Duration}, {"price", &OfficerDuration::Price}});
    return table;
}

template <>
const RecordTable& Wire<OfficerOffer>() {
    static const RecordTable table = TableFor<OfficerOffer>({
        {"officerId", &OfficerOffer::OfficerId},
        {"expires", &OfficerOffer::Expires, UnixTime()},
        {"durations", &OfficerOffer::Durations},
    });
    return table;
}

}  // namespace zorna
