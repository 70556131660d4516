#include "api/records/spaceobjects/WreckField.h"

#include "api/staticdata/IdConverters.h"
#include "core/enums/EnumTable.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<WreckField::Action>() {
    using enum WreckField::Action;
    static const EnumTable table(Unknown, {{Unknown, "Unknown"}, {Repair, "Repair"}, {Destroy, "Destroy"}});
    return table;
}

template <>
const RecordTable& Wire<WreckField::WreckFieldTechnology>() {
    static const RecordTable table = TableFor<WreckField::WreckFieldTechnology>({
        {"technologyId", &WreckField::WreckFieldTechnology::Technology, TechnologyConverter()},
        {"repairDuration", &WreckField::WreckFieldTechnology::RepairSeconds},
        {"amount", &WreckField::WreckFieldTechnology::Amount},
    });
    return table;
}

template <>
const RecordTable& Wire<WreckField>() {
    static const RecordTable table = TableFor<WreckField>({
        {"actions", &WreckField::Actions},
        {"repairTime", &WreckField::RepairSeconds},
        {"endTime", &WreckField::EndTime, UnixTime()},
        {"technologies", &WreckField::Technologies},
    });
    return table;
}

}  // namespace zorna
