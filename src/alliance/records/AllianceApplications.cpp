#include "alliance/records/AllianceApplications.h"

#include <algorithm>

#include "core/enums/EnumTable.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"

namespace zorna {

template <>
const EnumTable& TableOf<ApplicationAction>() {
    using enum ApplicationAction;
    static const EnumTable table(Unknown,
        {
            {Accept, "Accept", {.wire = "accept"}},
            {Reject, "Reject", {.wire = "reject"}},
            {Report, "Report", {.wire = "report"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const RecordTable& Wire<ApplicationResult>() {
    using T = ApplicationResult;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"player", &T::Player},
        {"text", &T::Text},
        {"creationDate", &T::CreationDate, UnixTime()},
        {"actions", &T::Actions},
    });
    return table;
}

bool ApplicationResult::Can(ApplicationAction action) const {
    return std::ranges::find(Actions, action) != Actions.end();
}

}  // namespace zorna
