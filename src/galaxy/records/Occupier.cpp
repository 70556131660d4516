#include "galaxy/records/Occupier.h"

#include <algorithm>

#include "core/enums/Players.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"

namespace zorna {

bool Occupier::Is(OccupierStatusType status) const {
    return std::ranges::find(OccupierStatus, status) != OccupierStatus.end();
}

template <>
const RecordTable& Wire<Occupier>() {
    using T = Occupier;
    static const RecordTable table = TableFor<T>({
        {"type", &T::OccupierType},
        {"id", &T::OccupierId},
        {"platformUserId", &T::OccupierPlatformUserId},
        {"name", &T::OccupierName, OneLine()},
        {"actions", &T::OccupierActions},
        {"alliance", &T::OccupierAlliance, FieldOption::LeaveOutWhenAbsent},
        {"rankId", &T::OccupierRank},
        {"highscorePosition", &T::OccupierHighscorePosition, SkipNull()},
        {"status", &T::OccupierStatus},
    });
    return table;
}

}  // namespace zorna
