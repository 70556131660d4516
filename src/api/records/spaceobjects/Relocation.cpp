#include "api/records/spaceobjects/Relocation.h"

#include "api/staticdata/IdConverters.h"
#include "core/enums/Galaxy.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<RelocateBlockingReason>() {
    static const RecordTable table = TableFor<RelocateBlockingReason>({
        {"reason", &RelocateBlockingReason::Reason},
        {"missingResources", &RelocateBlockingReason::MissingResources},
        {"technologyId", &RelocateBlockingReason::Technology, TechnologyConverter()},
        {"siblingSpaceObjectType", &RelocateBlockingReason::SiblingSpaceObjectType, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<Relocation>() {
    static const RecordTable table = TableFor<Relocation>({
        {"state", &Relocation::State},
        {"executionTime", &Relocation::ExecutionTime, UnixTime(), FieldOption::LeaveOutWhenAbsent},
        {"targetCoordinates", &Relocation::TargetCoordinates, FieldOption::LeaveOutWhenAbsent},
        {"executionBlockingReasons", &Relocation::ExecBlockingReasons},
        {"endTime", &Relocation::EndTime, UnixTime(), FieldOption::LeaveOutWhenAbsent},
        {"spaceObjectId", &Relocation::SpaceObjectId, FieldOption::LeaveOutWhenAbsent},
    });
    return table;
}

}  // namespace zorna
