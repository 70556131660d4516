#include "api/records/spaceobjects/RepairOrder.h"

#include "api/staticdata/IdConverters.h"
#include "core/enums/EnumTable.h"
#include "core/json/Record.h"
#include "core/time/ServerDateTime.h"

namespace zorna {

Milliseconds RepairOrder::Time::Minimum() const { return MinimumEndTime - ServerDateTime::UtcNow(); }
Milliseconds RepairOrder::Time::Automatically() const { return AutomaticEndTime - ServerDateTime::UtcNow(); }
Milliseconds RepairOrder::RemainingRepairTime() const { return RepairEndTime - ServerDateTime::UtcNow(); }

template <>
const EnumTable& TableOf<RepairOrder::Action>() {
    using enum RepairOrder::Action;
    static const EnumTable table(Unknown, {{Unknown, "Unknown"}, {Claim, "Claim"}});
    return table;
}

template <>
const RecordTable& Wire<RepairOrder::Time>() {
    static const RecordTable table = TableFor<RepairOrder::Time>({
        {"minimumClaimEndTime", &RepairOrder::Time::MinimumEndTime, UnixTime()},
        {"automaticClaimEndTime", &RepairOrder::Time::AutomaticEndTime, UnixTime()},
    });
    return table;
}

template <>
const RecordTable& Wire<RepairOrder::RepairTechnology>() {
    static const RecordTable table = TableFor<RepairOrder::RepairTechnology>({
        {"technologyId", &RepairOrder::RepairTechnology::Technology, TechnologyConverter()},
        {"amountReadyToClaim", &RepairOrder::RepairTechnology::AmountReadyToClaim},
        {"amount", &RepairOrder::RepairTechnology::Amount},
    });
    return table;
}

template <>
const RecordTable& Wire<RepairOrder>() {
    static const RecordTable table = TableFor<RepairOrder>({
        {"actions", &RepairOrder::Actions},
        {"timeToClaim", &RepairOrder::ClaimTime},
        {"remainingRepairEndTime", &RepairOrder::RepairEndTime, UnixTime()},
        {"technologies", &RepairOrder::Technologies},
    });
    return table;
}

}  // namespace zorna
