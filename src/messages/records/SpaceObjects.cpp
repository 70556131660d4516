#include "messages/records/SpaceObjects.h"

#include "core/enums/Players.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Markup.h"
#include "core/json/Record.h"
#include "core/localization/ILocalizationProvider.h"

namespace zorna {

bool ChosenName::Read(JsonNode node, std::string& name) {
    if (!ReadJson(node, name)) {
        return false;
    }
    name = WithoutDirectionMarks(name);
    return true;
}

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
        {"name", &T::Name, ChosenName()},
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
        TableFor<T>({{"name", &T::Name, ChosenName()}, {"type", &T::Type}, {"coordinates", &T::Coordinates}});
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
