#include "api/staticdata/records/StaticOfficer.h"

#include "core/enums/Officers.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<Static::OfficerBenefit>() {
    using Static::OfficerBenefit;
    static const RecordTable table = TableFor<OfficerBenefit>(
        {{"name", &OfficerBenefit::Name, OneLine()}, {"description", &OfficerBenefit::Description}});
    return table;
}

template <>
const RecordTable& Wire<StaticOfficer>() {
    static const RecordTable table = TableFor<StaticOfficer>({
        {"name", &StaticOfficer::Name, OneLine()},
        {"officerId", &StaticOfficer::Id},
        {"description", &StaticOfficer::Description},
        {"benefits", &StaticOfficer::Benefits},
    });
    return table;
}

}  // namespace zorna
