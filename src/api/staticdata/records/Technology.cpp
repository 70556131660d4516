#include "api/staticdata/records/Technology.h"

#include <fmt/format.h>

#include "core/enums/BuildLists.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/EnumTable.h"

#include <array>
#include <tuple>

#include "core/collections/Sequences.h"
#include "core/collections/Texts.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/ResearchTypes.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Technologies.h"
#include "core/enums/Units.h"
#include "core/json/BuildTypeForm.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"
#include "core/json/WhatFits.h"

namespace zorna {

template <>
const RecordTable& Wire<Static::Requirement>() {
    using Static::Requirement;
    static const RecordTable table = TableFor<Requirement>({
        {"level", &Requirement::Level},
        {"technologyId", &Requirement::TechnologyId},
    });
    return table;
}

template <>
const RecordTable& Wire<Static::Prerequisite>() {
    using Static::Prerequisite;
    static const RecordTable table = TableFor<Prerequisite>({
        {"targetLevel", &Prerequisite::TargetLevel},
        {"requiredTechnologies", &Prerequisite::Requirements},
    });
    return table;
}

template <>
const RecordTable& Wire<Static::SpecificTechnologyData>() {
    using Data = Static::SpecificTechnologyData;
    static const RecordTable table = TableFor<Data>({
        {"baseShieldStrength", &Data::BaseShieldStrength},
        {"baseFuelCapacity", &Data::BaseFuelCapacity},
        {"baseCargoCapacity", &Data::BaseCargoCapacity},
        {"baseAttackStrength", &Data::BaseAttackStrength},
        {"baseStructuralIntegrity", &Data::BaseStructuralIntegrity},
        {"baseSpeed", &Data::BaseSpeed},
    });
    return table;
}

template <>
const RecordTable& Wire<Static::Technology>() {
    using Static::Technology;
    static const RecordTable table = TableFor<Technology>({
        {"id", &Technology::Id},
        {"type", &Technology::BuildType},
        {"qualifiedName", &Technology::QualifiedName},
        {"name", &Technology::Name, OneLine()},
        {"shortName", &Technology::ShortName},
        {"shortDesc", &Technology::ShortDescription},
        {"longDesc", &Technology::LongDescription},
        {"hiddenInTechnologyTree", &Technology::HiddenInTechnologyTree},
        {"prerequisites", &Technology::Prerequisites},
        {"subTypes", &Technology::SubTypes},
        {"buildPages", &Technology::BuildPages},
        {"spaceObjectTypes", &Technology::AllowedToBeBuiltOn},
        {"workload", &Technology::Workload},
        {"lifeformId", &Technology::LifeformId},
        {"scrappable", &Technology::Scrappable},
        {"specificData", &Technology::SpecificData, WhatFits<Static::SpecificTechnologyData>()},
    });
    return table;
}

namespace Static {
namespace {

/// The enumeration that names the technologies of a kind.
const EnumTable* TableFor(BuildTypes type) {
    switch (type) {
        case BuildTypes::Building:
        case BuildTypes::LifeformBuilding:
            return &TableOf<BuildingTypes>();
        case BuildTypes::Research:
        case BuildTypes::LifeformResearch:
            return &TableOf<ResearchTypes>();
        case BuildTypes::Ship:
            return &TableOf<ShipTypes>();
        case BuildTypes::Defense:
            return &TableOf<DefenseTypes>();
        case BuildTypes::Missile:
            return &TableOf<MissileTypes>();
        default:
            return nullptr;
    }
}

const EnumMember* MemberOf(const Technology& technology) {
    const EnumTable* table = TableFor(technology.BuildTypes());
    return table != nullptr ? table->Find(technology.Id) : nullptr;
}

std::string NameOf(BuildTypes type) { return TableOf<BuildTypes>().NameText(static_cast<std::int64_t>(type)); }

}  // namespace

std::vector<TraitsType> Technology::Traits() const {
    using enum BuildingTypes;
    const bool isStorage =
        ContainsAny(std::array{MetalStorage, CrystalStorage, DeuteriumStorage, MissileSilo}, BuildingTypes(Id));
    return isStorage ? std::vector{TraitsType::Storage} : std::vector<TraitsType>();
}

BuildingTypes Technology::BuildingType() const { return ToEnum(QualifiedName, BuildingTypes::Unknown); }
ShipTypes Technology::ShipType() const { return ToEnum(QualifiedName, ShipTypes::Unknown); }
DefenseTypes Technology::DefenseType() const { return ToEnum(QualifiedName, DefenseTypes::Unknown); }
MissileTypes Technology::MissileType() const { return ToEnum(QualifiedName, MissileTypes::Unknown); }
ResearchTypes Technology::ResearchType() const { return ToEnum(QualifiedName, ResearchTypes::Unknown); }

std::optional<SpriteAttribute> Technology::GetSprite() const {
    const EnumMember* member = MemberOf(*this);
    return member != nullptr ? std::optional(TableFor(BuildTypes())->Sprite(*member)) : std::nullopt;
}

std::string Technology::GetSpriteName() const { return ToLower(NameOf(BuildTypes())) + "." + QualifiedName; }

bool Technology::IsLevelTechnology() const {
    using enum zorna::BuildTypes;
    return ContainsAny(std::array{Building, Research, LifeformBuilding}, BuildTypes());
}

bool Technology::IsSpaceBuilding() const { return BuildingType() == BuildingTypes::RepairDock; }

bool Technology::IsSupportTechLevelAvailableForBuildType() const {
    const EnumMember* member = MemberOf(*this);
    return member != nullptr && member->attributes.supportsTechLevel;
}

std::string Technology::ToString() const {
    return fmt::format(
        "Technology: {} {} * ({}) * {} * {}", Id, QualifiedName, GetSpriteName(), NameOf(BuildTypes()), Name);
}

bool Technology::operator==(const Technology& other) const {
    const auto compared = [](const Technology& each) {
        return std::tie(each.Id, each.BuildType, each.QualifiedName, each.Name, each.ShortName, each.ShortDescription,
            each.LongDescription, each.HiddenInTechnologyTree, each.Prerequisites, each.SubTypes, each.BuildPages,
            each.AllowedToBeBuiltOn, each.Workload, each.LifeformId);
    };
    return compared(*this) == compared(other);
}

}  // namespace Static
}  // namespace zorna
