#pragma once

#include "api/staticdata/StaticData.h"
#include "planet/records/PlanetTechnology.h"

namespace zorna {

/// From technologies to ship types and back; `Unknown` or nothing for what is no ship.
ShipTypes ShipType(const PlanetTechnology& technology);
ShipTypes ShipTypeOfSprite(std::string_view spriteName);
std::shared_ptr<const Static::Technology> FindTechnology(
    ShipTypes type, const SharedRecords<Static::Technology>& technologies);
std::shared_ptr<const Static::Mission> FindMission(MissionTypes type, const SharedRecords<Static::Mission>& missions);

}  // namespace zorna
