#include "player/records/Highscore.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<Highscore>() {
    static const RecordTable table = TableFor<Highscore>({
        {"position", &Highscore::Position},
        {"totalNumberOfPlayers", &Highscore::TotalNumberOfPlayers},
        {"score", &Highscore::Score},
    });
    return table;
}

template <>
const RecordTable& Wire<ShortResult>() {
    static const RecordTable table =
        TableFor<ShortResult>({{"position", &ShortResult::Position}, {"points", &ShortResult::Points}});
    return table;
}

}  // namespace zorna
