#include "galaxy/records/SearchResults.h"

#include "core/enums/Players.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<PlayerSearchResult>() {
    using T = PlayerSearchResult;
    static const RecordTable table = TableFor<T>({
        {"player", &T::Player},
        {"spaceObject", &T::SpaceObject, FieldOption::LeaveOutWhenAbsent},
        {"actions", &T::Actions},
    });
    return table;
}

template <>
const RecordTable& Wire<SpaceObjectSearchResult>() {
    using T = SpaceObjectSearchResult;
    static const RecordTable table = TableFor<T>({
        {"spaceObject", &T::SpaceObject},
        {"actions", &T::Actions},
    });
    return table;
}

template <>
const RecordTable& Wire<AllianceSearchResult>() {
    using T = AllianceSearchResult;
    static const RecordTable table = TableFor<T, Alliance>({
        {"memberCount", &T::MemberCount},
        {"highscore", &T::Highscore, FieldOption::LeaveOutWhenAbsent},
        {"logo", &T::Logo},
    });
    return table;
}

template <>
const RecordTable& Wire<Search::AllianceSearchResult>() {
    using T = Search::AllianceSearchResult;
    static const RecordTable table = TableFor<T>({
        {"pages", &T::Pages},
        {"results", &T::Results},
    });
    return table;
}

}  // namespace zorna
