#include "fleet/screens/movements/FleetFace.h"

#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Missions.h"
#include "core/enums/Players.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "core/values/NumberExtensions.h"
#include "ui/cells/numbers/ShipsInWords.h"
#include "ui/cells/numbers/UnitFace.h"

namespace zorna {
namespace {

using Action = FleetOperation::ActionType;

/// Open space, where nobody lives, is drawn without a planet.
WorldFace FaceOf(const FleetOperation::Origin& place, bool isOpenSpace) {
    WorldFace face(place);
    if (isOpenSpace) {
        face.Look.clear();
        face.Kind = "galaxy";
    } else if (place.Id == 0) {
        face.Look.clear();
    }
    if (face.Name.isEmpty()) {
        face.Name = QString::fromStdString(WordTables::Text(
            isOpenSpace                             ? "FleetMovement.DeepSpace"
            : place.Type == SpaceObjectType::Debris ? "Galaxy.DebrisField"
                                                    : "FleetMovement.FreePosition"));
    }
    return face;
}

}  // namespace

FleetFace::FleetFace(const FleetGroup& fleet) {
    const FleetOperation& leg = fleet.Current();
    const MissionTypes mission = leg.Type();
    Sprite = QString::fromStdString(GetSpriteName(mission)) + "_flat";
    Mission = static_cast<int>(mission);
    MissionKey = QString::fromStdString(GetLocaKey(mission));
    Tone = QString::fromStdString(ToneOf(leg));
    IsHostile = leg.MissionType == FleetOperationType::Hostile;
    IsReturning = fleet.CurrentTarget() == FleetGroup::Targets::StartPlanet;
    Words = QString::fromStdString(WordTables::Text(GetLocaKey(mission)));
    if (const std::string side = SideKeyOf(fleet); !side.empty()) {
        Words += ", " + QString::fromStdString(WordTables::Text(side));
    }
    if (leg.IsStaying()) {
        Stay = QString::fromStdString(WordTables::Text(
            mission == MissionTypes::Expedition ? "FleetBriefing.ExpeditionTime" : "FleetBriefing.HoldingTime"));
    }
    From = FaceOf(leg.Start, false);
    To = FaceOf(leg.Target, mission == MissionTypes::Expedition);
    if (mission == MissionTypes::AcsDefend && leg.MissionType == FleetOperationType::Friendly) {
        Player = QString::fromStdString(leg.Start.PlayerName);
    }
    if (leg.TotalUnitCount) {
        Units = QString::fromStdString(ToStringWithCulture(*leg.TotalUnitCount));
        UnitsInWords = QString::fromStdString(ShipsInWords(*leg.TotalUnitCount));
    }
    std::int64_t ships = 0;
    for (const Ship& ship : leg.Ships) {
        if (ship.Amount) {
            ships = NumberExtensions::SaturatingAdd(ships, *ship.Amount);
            Ships.append(QVariant::fromValue(UnitFace(static_cast<ShipTypes>(ship.TechnologyId), *ship.Amount)));
        }
    }
    ShipsTitle = QString::fromStdString(WordTables::Text("GamePlay.Generic.ShipsHeader", {ToStringWithCulture(ships)}));
    std::int64_t load = 0;
    for (const zorna::Cargo& cargo : leg.Cargo) {
        if (cargo.Detail) {
            load = NumberExtensions::SaturatingAdd(load, cargo.Amount);
            Cargo.append(QVariant::fromValue(UnitFace(cargo.Detail->Type, cargo.Amount)));
        }
    }
    CargoTitle =
        QString::fromStdString(WordTables::Text("GamePlay.Generic.ResourceHeader", {ToStringWithCulture(load)}));
    CanRecall = leg.Offers(Action::Recall);
    CanMessage = leg.Offers(Action::Message);
    CanSpy = leg.Offers(Action::Spy);
}

}  // namespace zorna

#include "moc_FleetFace.cpp"
