#include "ui/cells/places/WorldFace.h"

#include <algorithm>

#include "api/records/spaceobjects/SpaceObject.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Coordinates.h"
#include "core/localization/WordTables.h"
#include "ui/images/planets/PlanetLook.h"

namespace zorna {

std::string LookOf(const BasicSpaceObject& spaceObject) {
    constexpr std::int64_t kAtTheStar = 215;
    constexpr std::int64_t kCoolerByPosition = 25;
    switch (spaceObject.Type) {
        case SpaceObjectType::Planet:
            return NameOfPlanet(spaceObject.Id,
                kAtTheStar - kCoolerByPosition * std::clamp<std::int64_t>(spaceObject.Coordinates.Position, 0, 20));
        case SpaceObjectType::Moon:
            return NameOfMoon(spaceObject.Id);
        default:
            return {};
    }
}

WorldFace::WorldFace(const BasicSpaceObject& spaceObject)
    : Look(QString::fromStdString(LookOf(spaceObject)))
    , Kind(QString::fromStdString(GetSpriteName(spaceObject.Type)))
    , Name(QString::fromStdString(spaceObject.Name))
    , Place(QString::fromStdString(FormatWithBrackets(spaceObject.Coordinates))) {
    if (spaceObject.HasAchievementSkin()) {
        Skin = QVariant::fromValue(spaceObject.ImageData());
    }
}

WorldFace::WorldFace(const Player::SpaceObject& spaceObject)
    : WorldFace(static_cast<const BasicSpaceObject&>(spaceObject)) {
    const auto has = [&](PlanetStatusType type) {
        return std::ranges::find(spaceObject.Status, type, &Status::Type) != spaceObject.Status.end();
    };
    IsBuilding = has(PlanetStatusType::Construction);
    IsAttacked = has(PlanetStatusType::IncomingHostileFleet);
    HasWreckField = has(PlanetStatusType::WreckField) || has(PlanetStatusType::WreckFieldRepair);
}

WorldFace::WorldFace(const SpaceObject& spaceObject)
    : WorldFace(static_cast<const BasicSpaceObject&>(spaceObject)) {
    if (const auto& activity = spaceObject.Activity) {
        IsActive = activity->ActivityDisplayType == SpaceObjectActivityType::Star;
        if (activity->ActivityDisplayType == SpaceObjectActivityType::IdleTime) {
            Idle = QString::number(activity->IdleTime);
        }
    }
}

QString WorldFace::Marks() const {
    QStringList marks;
    const auto add = [&](bool isThere, const char* key) {
        // Many moons are called just that.
        if (const auto mark = QString::fromStdString(WordTables::Text(key)); isThere && mark != Name) {
            marks.append(mark);
        }
    };
    add(Kind == "moon", "General.SpaceObjectType.Moon");
    add(IsAttacked, "GameHeader.UnderAttack");
    add(IsBuilding, "HomeWorld.UnderWay");
    add(IsActive || !Idle.isEmpty(), "Settings.TargetType.Active");
    if (!Idle.isEmpty()) {
        marks.append(QString::fromStdString(WordTables::Text("Messages.Activity", {Idle.toStdString()})));
    }
    return marks.join(", ");
}

}  // namespace zorna

#include "moc_WorldFace.cpp"
