#include "social/records/AllianceDetailed.h"

#include "core/json/OneLine.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<AllianceDetailed>() {
    static const RecordTable table = TableFor<AllianceDetailed>({
        {"id", &AllianceDetailed::Id, SkipNull()},
        {"name", &AllianceDetailed::AllianceName, OneLine()},
        {"tag", &AllianceDetailed::AllianceTag, OneLine()},
        {"classId", &AllianceDetailed::ClassId, SkipNull()},
        {"memberCount", &AllianceDetailed::MemberCount, SkipNull()},
    });
    return table;
}

}  // namespace zorna
