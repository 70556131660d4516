#include "api/records/spaceobjects/SpaceObject.h"

#include "api/staticdata/IdConverters.h"
#include "core/collections/Sequences.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/Missions.h"
#include "core/enums/ResourceKinds.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/Record.h"
#include "core/values/NumberExtensions.h"

namespace zorna {

bool SpaceObject::IsDestroyed() const { return ContainsAny(Flags, "destroyed"); }

/// Answers leave the lifeform out where there is none.
bool SpaceObject::IsInhabited() const {
    return Type == SpaceObjectType::Planet && Lifeform && Lifeform->Type != LifeformTypes::Unknown;
}

std::int64_t GetResource(const SpaceObject& spaceObject, ResourceType type) {
    const auto found = std::ranges::find(spaceObject.Resources, type, &Resource::Type);
    // A sum of larger amounts could overflow.
    constexpr double kMost = 1e18;
    return found != spaceObject.Resources.end() ? static_cast<std::int64_t>(std::clamp(found->Amount, -kMost, kMost))
                                                : 0;
}

std::int64_t GetTotalDebrisAmount(const SpaceObject& debris) {
    return NumberExtensions::SumOf(
        ResourceKinds::kInDebris, [&](ResourceType type) { return GetResource(debris, type); });
}

template <>
const RecordTable& Wire<Activity>() {
    static const RecordTable table = TableFor<Activity>({
        {"displayType", &Activity::ActivityDisplayType},
        {"idleTime", &Activity::IdleTime},
    });
    return table;
}

template <>
const RecordTable& Wire<RequiredShip>() {
    static const RecordTable table = TableFor<RequiredShip>({
        {"technologyId", &RequiredShip::Technology, TechnologyConverter()},
        {"amount", &RequiredShip::Amount},
    });
    return table;
}

template <>
const RecordTable& Wire<AvailableMission>() {
    static const RecordTable table = TableFor<AvailableMission>({
        {"missionId", &AvailableMission::MissionDetail, MissionConverter()},
    });
    return table;
}

template <>
const RecordTable& Wire<SpaceObject>() {
    static const RecordTable table = TableFor<SpaceObject, BasicSpaceObject>({
        {"fields", &SpaceObject::Fields, FieldOption::LeaveOutWhenAbsent},
        {"temperature", &SpaceObject::Temperature, FieldOption::LeaveOutWhenAbsent},
        {"siblingSpaceObjects", &SpaceObject::SiblingSpaceObjects},
        {"size", &SpaceObject::Size, SkipNull()},
        {"resources", &SpaceObject::Resources},
        {"lifeform", &SpaceObject::Lifeform, FieldOption::LeaveOutWhenAbsent},
        {"fleetOperation", &SpaceObject::FleetOperation, SkipNull()},
        {"requiredShips", &SpaceObject::RequiredShips},
        {"availableMissions", &SpaceObject::AvailableMissions},
        {"activity", &SpaceObject::Activity, FieldOption::LeaveOutWhenAbsent},
        {"relocation", &SpaceObject::Relocation, FieldOption::LeaveOutWhenAbsent},
        {"flags", &SpaceObject::Flags},
        {"buffs", &SpaceObject::Buffs},
        {"hasJumpGate", &SpaceObject::HasJumpGate},
        {"wreckfield", &SpaceObject::WreckField, FieldOption::LeaveOutWhenAbsent},
        {"repairOrder", &SpaceObject::RepairOrder, FieldOption::LeaveOutWhenAbsent},
    });
    return table;
}

std::int64_t GetMetalAmount(const SpaceObject& spaceObject) { return GetResource(spaceObject, ResourceType::Metal); }
std::int64_t GetCrystalAmount(const SpaceObject& spaceObject) {
    return GetResource(spaceObject, ResourceType::Crystal);
}
std::int64_t GetDeuteriumAmount(const SpaceObject& spaceObject) {
    return GetResource(spaceObject, ResourceType::Deuterium);
}
std::int64_t GetDarkMatterAmount(const SpaceObject& spaceObject) {
    return GetResource(spaceObject, ResourceType::DarkMatter);
}

}  // namespace zorna
