#include "api/records/spaceobjects/Buffs.h"

#include "api/staticdata/IdConverters.h"
#include "core/json/Record.h"
#include "core/time/ServerDateTime.h"

namespace zorna {

Milliseconds Buff::Duration() const {
    return EffectEndTime ? *EffectEndTime - ServerDateTime::UtcNow() : Milliseconds::max();
}

template <>
const RecordTable& Wire<Buff>() {
    static const RecordTable table = TableFor<Buff>({
        {"itemId", &Buff::Item, ItemConverter()},
        {"effectEndTime", &Buff::EffectEndTime, UnixTime()},
        {"cooldownUntil", &Buff::CooldownEndTime, UnixTime()},
    });
    return table;
}

}  // namespace zorna
