#include "social/records/ChatDraft.h"

#include "core/enums/Messages.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<ChatDraft>() {
    using T = ChatDraft;
    static const RecordTable table =
        TableFor<T>({{"type", &T::Type}, {"id", &T::Id}, {"text", &T::Text}, {"sentAfter", &T::SentAfter}});
    return table;
}

}  // namespace zorna
