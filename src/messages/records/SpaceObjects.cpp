#include "messages/records/SpaceObjects.h"

#include "core/enums/Players.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"
#include "core/localization/ILocalizationProvider.h"

namespace zorna {

std::string ResultSpaceObject::LocalizedName(const ILocalizationProvider& texts) const {
    return Name.empty() ? texts.LocalizeKey("General.UnknownPlanetName") : Name;
}

const std::string& MessageBodySpaceObject::OwnerName() const {
    static const std::string nobody;
    return Owner ? Owner->Name : nobody;
}

template <>
const RecordTable& Wire<SpaceObjectOwner>() {
    using T = SpaceObjectOwner;
    static const RecordTable table = TableFor<T>({
        {"type", &T::Type},
        {"id", &T::Id},
        {"name", &T::Name, OneLine()},
        {"rankId", &T::RankId},
        {"alliance", &T::Alliance, FieldOption::LeaveOutWhenAbsent},
        {"status", &T::Status},
        {"classId", &T::ClassId, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<ResultSpaceObject>() {
    using T = ResultSpaceObject;
    static const RecordTable table =
        TableFor<T>({{"name", &T::Name, OneLine()}, {"type", &T::Type}, {"coordinates", &T::Coordinates}});
    return table;
}

template <>
const RecordTable& Wire<MessageBodySpaceObject>() {
    using T = MessageBodySpaceObject;
    static const RecordTable table = TableFor<T, ResultSpaceObject>({
        {"activity", &T::Activity, SkipNull()},
        {"owner", &T::Owner, FieldOption::LeaveOutWhenAbsent},
    });
    return table;
}

}  // namespace zorna
