#include "api/records/spaceobjects/BasicSpaceObject.h"

#include "core/enums/SpaceObjects.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"
#include "core/values/RemoteImageDataHelper.h"

namespace zorna {

RemoteImageData BasicSpaceObject::ImageData() const {
    return RemoteImageDataHelper::GetImageData(ImageInformation.value_or(""),
        HasAchievementSkin() ? std::optional<std::string_view>(*AchievementSkin) : std::nullopt, IsSkinAnimated,
        RemoteImageDataDomain::Planets);
}

bool BasicSpaceObject::operator==(const BasicSpaceObject& other) const {
    return Id == other.Id && Name == other.Name && Type == other.Type && Coordinates == other.Coordinates &&
           ImageData() == other.ImageData();
}

template <>
const RecordTable& Wire<BasicSpaceObject>() {
    static const RecordTable table = TableFor<BasicSpaceObject>({
        {"id", &BasicSpaceObject::Id},
        {"name", &BasicSpaceObject::Name, OneLine()},
        {"type", &BasicSpaceObject::Type},
        {"coordinates", &BasicSpaceObject::Coordinates},
        {"imageInformation", &BasicSpaceObject::ImageInformation, FieldOption::LeaveOutWhenAbsent},
        {"achievementSkin", &BasicSpaceObject::AchievementSkin, FieldOption::LeaveOutWhenAbsent},
        {"isSkinAnimated", &BasicSpaceObject::IsSkinAnimated},
    });
    return table;
}

}  // namespace zorna
