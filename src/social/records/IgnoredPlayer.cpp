#include "social/records/IgnoredPlayer.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<IgnoredPlayer>() {
    static const RecordTable table =
        TableFor<IgnoredPlayer>({{"player", &IgnoredPlayer::Player}, {"actions", &IgnoredPlayer::Actions}});
    return table;
}

}  // namespace zorna
