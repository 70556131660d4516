#include "galaxy/records/Occupier.h"

#include <algorithm>

#include "core/enums/EnumFlags.h"
#include "core/json/Record.h"

namespace zorna {
namespace {

OccupierStatusFlags FlagOf(OccupierStatusType status) {
    using Flag = OccupierStatusFlags;
    switch (status) {
        case OccupierStatusType::HonorableTarget:
            return Flag::HonorableTarget;
        case OccupierStatusType::Strong:
            return Flag::Strong;
        case OccupierStatusType::Bandit:
            return Flag::Bandit;
        case OccupierStatusType::Vacation:
            return Flag::Vacation;
        case OccupierStatusType::Inactive:
            return Flag::Inactive;
        case OccupierStatusType::LongInactive:
            return Flag::InactiveLong;
        case OccupierStatusType::Noob:
            return Flag::Noob;
        case OccupierStatusType::Banned:
            return Flag::Banned;
        case OccupierStatusType::Outlaw:
            return Flag::Outlaw;
        case OccupierStatusType::Admin:
            return Flag::Admin;
        default:
            return Flag::Unknown;
    }
}

}  // namespace

bool Occupier::Is(OccupierStatusType status) const {
    return std::ranges::find(OccupierStatus, status) != OccupierStatus.end();
}

OccupierStatusFlags ToOccupierStatusFlags(const std::vector<OccupierStatusType>& status) {
    return BitwiseOr(status | std::views::transform(FlagOf));
}

template <>
const RecordTable& Wire<Occupier>() {
    using T = Occupier;
    static const RecordTable table = TableFor<T>({
        {"type", &T::OccupierType},
        {"id", &T::OccupierId},
        {"platformUserId", &T::OccupierPlatformUserId},
        {"name", &T::OccupierName},
        {"actions", &T::OccupierActions},
        {"alliance", &T::OccupierAlliance, FieldOption::LeaveOutWhenAbsent},
        {"rankId", &T::OccupierRank},
        {"highscorePosition", &T::OccupierHighscorePosition, SkipNull()},
        {"status", &T::OccupierStatus},
    });
    return table;
}

}  // namespace zorna
