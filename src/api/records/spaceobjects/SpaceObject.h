#pragma once

#include "api/records/spaceobjects/BasicSpaceObject.h"
#include "api/records/spaceobjects/Buffs.h"
#include "api/records/spaceobjects/Lifeform.h"
#include "api/records/spaceobjects/Relocation.h"
#include "api/records/spaceobjects/RepairOrder.h"
#include "api/records/spaceobjects/Resource.h"
#include "api/records/spaceobjects/WorldFacts.h"
#include "api/records/spaceobjects/WreckField.h"

namespace zorna {

enum class FleetOperationType;
enum class Size;
enum class SpaceObjectActivityType : std::uint8_t;

namespace Static {
struct Mission;
}

/// What other players see of the owner's activity there.
struct Activity {
    SpaceObjectActivityType ActivityDisplayType{};
    std::int32_t IdleTime = 0;
    bool operator==(const Activity&) const = default;
};
template <>
const RecordTable& Wire<Activity>();

/// The ships of one type that a debris field needs.
struct RequiredShip {
    std::shared_ptr<const Static::Technology> Technology;
    std::int64_t Amount = 0;
    bool operator==(const RequiredShip&) const = default;
};
template <>
const RecordTable& Wire<RequiredShip>();

/// A mission that can be flown to a planet, a moon or a debris field.
struct AvailableMission {
    std::shared_ptr<const Static::Mission> MissionDetail;
    bool operator==(const AvailableMission&) const = default;
};

/// A planet, a moon or a debris field with all that an answer tells of it.
struct SpaceObject : BasicSpaceObject {
    std::optional<zorna::Fields> Fields;
    std::optional<zorna::Temperature> Temperature;
    std::vector<SiblingSpaceObject> SiblingSpaceObjects;
    std::int64_t Size = 0;
    std::vector<Resource> Resources;
    std::optional<v2::Lifeform> Lifeform;
    FleetOperationType FleetOperation{};
    std::vector<RequiredShip> RequiredShips;
    std::vector<AvailableMission> AvailableMissions;
    std::optional<zorna::Activity> Activity;
    std::optional<zorna::Relocation> Relocation;
    std::vector<std::string> Flags;
    zorna::Buffs Buffs;
    bool HasJumpGate = false;
    std::optional<zorna::WreckField> WreckField;
    std::optional<zorna::RepairOrder> RepairOrder;

    bool IsDestroyed() const;
    /// A lifeform has been chosen for the planet.
    bool IsInhabited() const;
    bool operator==(const SpaceObject&) const = default;
};
template <>
const RecordTable& Wire<SpaceObject>();

/// How much of a resource there is, in whole units; 0 if the record does not name it.
std::int64_t GetResource(const SpaceObject& spaceObject, ResourceType type);
std::int64_t GetMetalAmount(const SpaceObject& spaceObject);
std::int64_t GetCrystalAmount(const SpaceObject& spaceObject);
std::int64_t GetDeuteriumAmount(const SpaceObject& spaceObject);
std::int64_t GetDarkMatterAmount(const SpaceObject& spaceObject);
/// All that can be gathered in a debris field.
std::int64_t GetTotalDebrisAmount(const SpaceObject& debris);

}  // namespace zorna
