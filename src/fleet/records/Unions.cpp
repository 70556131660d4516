#include "fleet/records/Unions.h"

#include "core/json/OneLine.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<Union>() {
    using T = Union;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id, SkipNull()},
        {"owner", &T::Owner, SkipNull()},
        {"member", &T::Member, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<Unions::Member>() {
    using T = Unions::Member;
    static const RecordTable table = TableFor<T>({{"playerId", &T::Id}, {"name", &T::Name, OneLine()}});
    return table;
}

template <>
const RecordTable& Wire<OwnedUnion>() {
    using T = OwnedUnion;
    static const RecordTable table =
        TableFor<T>({{"id", &T::Id}, {"name", &T::Name, OneLine()}, {"members", &T::Members}});
    return table;
}

template <>
const RecordTable& Wire<UnionInvitation>() {
    using T = UnionInvitation;
    static const RecordTable table =
        TableFor<T>({{"id", &T::Id}, {"name", &T::Name, OneLine()}, {"target", &T::Target}});
    return table;
}

}  // namespace zorna
