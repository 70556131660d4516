#include "api/endpoints/Payloads.h"

#include "core/json/Record.h"

namespace zorna {

std::optional<std::string> JsonCheckTarget::ToJson() const {
    return zorna::ToJson(CheckTargetPayload{Ships, {.UnionId = UnionId}});
}

template <>
const RecordTable& Wire<JsonDestroyRocket>() {
    static const RecordTable table = TableFor<JsonDestroyRocket>({
        {"technologies", &JsonDestroyRocket::Technologies},
    });
    return table;
}

template <>
const RecordTable& Wire<CheckTargetPayload::SendOptions>() {
    static const RecordTable table = TableFor<CheckTargetPayload::SendOptions>({
        {"speedPercentage", &CheckTargetPayload::SendOptions::SpeedPercentage},
        {"unionId", &CheckTargetPayload::SendOptions::UnionId},
    });
    return table;
}

template <>
const RecordTable& Wire<CheckTargetPayload>() {
    static const RecordTable table = TableFor<CheckTargetPayload>({
        {"ships", &CheckTargetPayload::Ships},
        {"options", &CheckTargetPayload::Options},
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
