#include "social/records/Buddies.h"

#include <tuple>

#include "core/enums/EnumTable.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"

namespace zorna {

template <>
const RecordTable& Wire<Buddy>() {
    static const RecordTable table = TableFor<Buddy>({
        {"id", &Buddy::Id},
        {"name", &Buddy::Name, OneLine()},
        {"alliance", &Buddy::Alliance},
        {"rankId", &Buddy::RankId},
        {"highscorePosition", &Buddy::HighscorePosition},
        {"homeSpaceObject", &Buddy::SpaceObject},
        {"status", &Buddy::Status},
        {"activity", &Buddy::Activity},
    });
    return table;
}

template <>
const RecordTable& Wire<RequestPlayer>() {
    static const RecordTable table = TableFor<RequestPlayer, StatusPlayer>({
        {"activity", &RequestPlayer::Activity},
        {"highscorePosition", &RequestPlayer::HighscorePosition},
    });
    return table;
}

template <>
const EnumTable& TableOf<BuddyRequestAction>() {
    using enum BuddyRequestAction;
    static const EnumTable table(Unknown,
        {{Withdraw, "Withdraw"}, {Accept, "Accept"}, {Decline, "Decline"}, {Report, "Report"}, {Unknown, "Unknown"}});
    return table;
}

bool BuddyRequest::operator==(const BuddyRequest& other) const {
    const auto compared = [](const BuddyRequest& request) {
        return std::tie(request.Id, request.Player, request.IsRead, request.Actions);
    };
    return compared(*this) == compared(other);
}

template <>
const RecordTable& Wire<BuddyRequest>() {
    static const RecordTable table = TableFor<BuddyRequest>({
        {"id", &BuddyRequest::Id},
        {"player", &BuddyRequest::Player},
        {"type", &BuddyRequest::Type},
        {"text", &BuddyRequest::Text},
        {"time", &BuddyRequest::Time, UnixTime()},
        {"read", &BuddyRequest::IsRead},
        {"actions", &BuddyRequest::Actions},
    });
    return table;
}

}  // namespace zorna
