#include "forthcoming/Records.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<UnreadCount>() {
    static const RecordTable table =
        TableFor<UnreadCount>({{"id", &UnreadCount::Id}, {"unread", &UnreadCount::Unread}});
    return table;
}

}  // namespace zorna
