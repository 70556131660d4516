#include "fleet/records/Unions.h"

#include "core/enums/Players.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<Unions::Member>() {
    using T = Unions::Member;
    static const RecordTable table = TableFor<T>({{"playerId", &T::Id}, {"name", &T::Name}});
    return table;
}

template <>
const RecordTable& Wire<Unions::Owner>() {
    using T = Unions::Owner;
    static const RecordTable table = TableFor<T>({{"id", &T::Id}, {"name", &T::Name}});
    return table;
}

template <>
const RecordTable& Wire<Unions::Player>() {
    using T = Unions::Player;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"name", &T::Name},
        {"alliance", &T::Alliance},
        {"rankId", &T::RankId},
        {"status", &T::Status},
        {"highscorePosition", &T::HighscorePosition},
    });
    return table;
}

template <>
const RecordTable& Wire<Unions::Target>() {
    using T = Unions::Target;
    static const RecordTable table = TableFor<T, BasicSpaceObject>({{"player", &T::Player}});
    return table;
}

template <>
const RecordTable& Wire<OwnedUnion>() {
    using T = OwnedUnion;
    static const RecordTable table = TableFor<T>({{"id", &T::Id}, {"name", &T::Name}, {"members", &T::Members}});
    return table;
}

template <>
const RecordTable& Wire<UnionInvitation>() {
    using T = UnionInvitation;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"name", &T::Name},
        {"owner", &T::Owner},
        {"arrivalTime", &T::ArrivalTime, UnixTime()},
        {"target", &T::Target},
    });
    return table;
}

}  // namespace zorna
