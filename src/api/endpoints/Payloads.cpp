#include "api/endpoints/Payloads.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<JsonDestroyRocket>() {
    static const RecordTable table = TableFor<JsonDestroyRocket>({
        {"technologies", &JsonDestroyRocket::Technologies},
    });
    return table;
}

template <>
const RecordTable& Wire<JsonCheckTarget::SendOptions>() {
    static const RecordTable table = TableFor<JsonCheckTarget::SendOptions>({
        {"speedPercentage", &JsonCheckTarget::SendOptions::SpeedPercentage},
        {"unionId", &JsonCheckTarget::SendOptions::UnionId},
    });
    return table;
}

template <>
const RecordTable& Wire<JsonCheckTarget>() {
    static const RecordTable table = TableFor<JsonCheckTarget>({
        {"ships", &JsonCheckTarget::Ships},
        {"options", &JsonCheckTarget::Options},
    });
    return table;
}

template <>
const RecordTable& Wire<UnionMemberPayload>() {
    static const RecordTable table = TableFor<UnionMemberPayload>({
        {"playerId", &UnionMemberPayload::PlayerId},
    });
    return table;
}

}  // namespace zorna
