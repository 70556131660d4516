#include "forthcoming/Records.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<AllianceRank>() {
    static const RecordTable table = TableFor<AllianceRank>({{"id", &AllianceRank::Id}, {"name", &AllianceRank::Name}});
    return table;
}

}  // namespace zorna
