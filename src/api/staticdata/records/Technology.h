#pragma once

#include <optional>
#include <string>
#include <vector>

#include "core/enums/EnumTexts.h"
#include "core/enums/SpriteAttribute.h"
#include "core/json/JsonForm.h"
#include "core/values/BuildType.h"

namespace zorna {

enum class BuildPage : std::uint8_t;
enum class BuildingTypes;
enum class DefenseTypes;
enum class LifeformTypes;
enum class MissileTypes;
enum class ResearchTypes;
enum class ShipTypes;
enum class SpaceObjectType : std::uint8_t;
enum class TechnologySubType : std::uint8_t;
enum class TraitsType : std::uint8_t;

struct SpriteAttribute;

namespace Static {

struct Requirement {
    std::int64_t Level = 0;
    std::int64_t TechnologyId = 0;
    bool operator==(const Requirement&) const = default;
};

/// What has to be there before a technology can reach a level.
struct Prerequisite {
    std::int64_t TargetLevel = 0;
    std::vector<Requirement> Requirements;
    bool operator==(const Prerequisite&) const = default;
};

/// The base values of a unit, as far as it has them.
struct SpecificTechnologyData {
    std::optional<std::int32_t> BaseShieldStrength;
    std::optional<std::int32_t> BaseFuelCapacity;
    std::optional<std::int32_t> BaseCargoCapacity;
    std::optional<std::int32_t> BaseAttackStrength;
    std::optional<std::int32_t> BaseStructuralIntegrity;
    std::optional<std::int32_t> BaseSpeed;
    bool operator==(const SpecificTechnologyData&) const = default;
};

/// One building, research, ship, defence or missile of the server's catalogue.
struct Technology {
    std::int64_t Id = 0;
    zorna::BuildType BuildType;
    /// A name that does not change with the language.
    std::string QualifiedName;
    std::string Name;
    std::string ShortName;
    std::string ShortDescription;
    std::string LongDescription;
    bool HiddenInTechnologyTree = false;
    std::vector<Prerequisite> Prerequisites;
    std::vector<TechnologySubType> SubTypes;
    /// The first one is the technology's own page.
    std::vector<BuildPage> BuildPages;
    std::vector<SpaceObjectType> AllowedToBeBuiltOn;
    bool Workload = false;
    LifeformTypes LifeformId{};
    /// The scrap merchant takes it.
    bool Scrappable = false;
    SpecificTechnologyData SpecificData;

    zorna::BuildTypes BuildTypes() const { return BuildType.BuildTypes; }
    std::vector<TraitsType> Traits() const;

    /// The member of each enumeration that the technology is; `Unknown` in all but its own.
    BuildingTypes BuildingType() const;
    ShipTypes ShipType() const;
    DefenseTypes DefenseType() const;
    MissileTypes MissileType() const;
    ResearchTypes ResearchType() const;

    /// Nothing for a technology that the client does not know.
    std::optional<SpriteAttribute> GetSprite() const;
    std::string GetSpriteName() const;
    bool IsLevelTechnology() const;
    bool IsSpaceBuilding() const;
    bool IsSupportTechLevelAvailableForBuildType() const;
    std::string ToString() const;

    /// Decides what a fresh catalogue replaces: the scrap merchant's mark and the base values do not count.
    bool operator==(const Technology& other) const;
};

}  // namespace Static

template <>
const RecordTable& Wire<Static::Technology>();

}  // namespace zorna
