#include "fleet/screens/dispatch/target/GalaxyCache.h"

#include <algorithm>

#include "core/collections/Sequences.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "core/streams/FirstOrNone.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnologyExtensions.h"

namespace zorna {
namespace {

bool HasCorrectSpaceObjectType(SpaceObjectType kind, const SystemObject& position) {
    return position.Find(kind) != nullptr;
}

bool IsPlanetWithValidMission(SpaceObjectType kind, const SystemObject& position) {
    return kind == SpaceObjectType::Planet && std::ranges::any_of(position.SlotActions, &SystemAction::IsPossible);
}

bool IsInfiniteSpaceAndPlayerCouldSpy(const SystemObject& position, const PlanetTechnologies& ships) {
    return position.Type == PositionType::InfiniteSpace &&
           std::ranges::any_of(ships, [](const auto& ship) { return ShipType(*ship) == ShipTypes::EspionageProbe; });
}

}  // namespace

Observable<SuccessOrError<SpaceObjectType>> GalaxyCache::Exists(const Coordinate& place, SpaceObjectType kind) {
    using Result = SuccessOrError<SpaceObjectType>;
    const System system(place.Galaxy, place.System);
    if (Knows(place)) {
        return AtEndOfFrame<Result>(Find(place, kind));
    }
    const Subject<Result> subject;
    FirstOrNone(m_galaxyController.UpdateGalaxyView(place))
        .Subscribe([=, this](const std::optional<SuccessOrError<GalaxyView>>& view) {
            if (IsSuccess(view)) {
                m_cache[system] = view->Success().Positions;
                subject.OnNext(Find(place, kind));
            } else if (view) {
                subject.OnNext(view->Error());
            }
            subject.OnCompleted();
        })
        .AddTo(m_lifetime);
    return subject;
}

SpaceObjectType GalaxyCache::Find(const Coordinate& place, SpaceObjectType kind) const {
    const auto& positions = m_cache.at({place.Galaxy, place.System});
    if (place.Position < 1 || std::cmp_greater(place.Position, positions.size())) {
        return SpaceObjectType::None;
    }
    const SystemObject& position = positions[static_cast<std::size_t>(place.Position - 1)];
    if (HasCorrectSpaceObjectType(kind, position)) {
        return kind;
    }
    if (IsInfiniteSpaceAndPlayerCouldSpy(position, m_technologyModel.ShipsOnPlanet())) {
        return SpaceObjectType::Planet;
    }
    return IsPlanetWithValidMission(kind, position) ? kind : SpaceObjectType::None;
}

}  // namespace zorna
