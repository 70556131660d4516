#include "planet/records/PlanetTechnologyExtensions.h"

#include "core/collections/Sequences.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Missions.h"
#include "core/enums/Units.h"

namespace zorna {

ShipTypes ShipType(const PlanetTechnology& technology) {
    return technology.Technology ? technology.Technology->ShipType() : ShipTypes::Unknown;
}

ShipTypes ShipTypeOfSprite(std::string_view spriteName) {
    return FirstOrDefault(GetValues<ShipTypes>(),
        [&](ShipTypes type) { return type != ShipTypes::Unknown && GetSpriteName(type) == spriteName; });
}

std::shared_ptr<const Static::Technology> FindTechnology(
    ShipTypes type, const SharedRecords<Static::Technology>& technologies) {
    return FirstOrDefault(technologies,
        [name = ToEnumMemberString(type)](const auto& technology) { return technology->QualifiedName == name; });
}

std::shared_ptr<const Static::Mission> FindMission(MissionTypes type, const SharedRecords<Static::Mission>& missions) {
    return FirstOrDefault(
        missions, [id = static_cast<std::int64_t>(type)](const auto& mission) { return mission->Id == id; });
}

}  // namespace zorna
