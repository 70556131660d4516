#include "player/records/StatusPlayer.h"

#include <tuple>

#include "api/records/PlayerNameForms.h"
#include "core/enums/EnumTable.h"
#include "core/enums/Players.h"
#include "core/json/Record.h"

namespace zorna {

bool StatusPlayer::operator==(const StatusPlayer& other) const {
    const auto compared = [](const StatusPlayer& player) {
        return std::tie(
            player.Type, player.Id, player.ClassId, player.Highscore, player.Alliance, player.RankId, player.Status);
    };
    return compared(*this) == compared(other) && Name.ToString() == other.Name.ToString();
}

template <>
const EnumTable& TableOf<PlayerType>() {
    using enum PlayerType;
    static const EnumTable table(
        Unknown, {{Unknown, "Unknown"}, {Player, "Player", {.wire = "player"}}, {Npc, "Npc", {.wire = "npc"}}});
    return table;
}

template <>
const RecordTable& Wire<StatusPlayer>() {
    static const RecordTable table = TableFor<StatusPlayer>({
        {"type", &StatusPlayer::Type},
        {"id", &StatusPlayer::Id},
        {"classId", &StatusPlayer::ClassId, SkipNull()},
        {"highscore", &StatusPlayer::Highscore},
        {"alliance", &StatusPlayer::Alliance},
        {"rankId", &StatusPlayer::RankId},
        {"status", &StatusPlayer::Status},
        {"name", &StatusPlayer::Name, NameForm()},
        {"language", &StatusPlayer::Name, NameLanguageForm()},
    });
    return table;
}

}  // namespace zorna
