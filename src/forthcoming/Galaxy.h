#pragma once

#include "core/enums/Galaxy.h"
#include "core/enums/SpaceObjects.h"
#include "core/values/Coordinate.h"
#include "forthcoming/Controllers.h"

namespace zorna {

enum class PositionType { Regular, InfiniteSpace, Unknown };
template <>
const EnumTable& TableOf<PositionType>();

/// What can be done at a position, and what is against it now.
struct SystemAction {
    struct Reason {
        NotPossibleReasonType Type = NotPossibleReasonType::None;
        bool operator==(const Reason&) const = default;
    };
    PositionActionType Type = PositionActionType::Unknown;
    std::vector<Reason> NotPossibleReasonList;

    bool IsPossible() const;
    bool operator==(const SystemAction&) const = default;
};
template <>
const RecordTable& Wire<SystemAction::Reason>();
template <>
const RecordTable& Wire<SystemAction>();

/// One position of a solar system, as far as fleets need to know it.
struct SystemObject {
    struct Place {
        SpaceObjectType Type = SpaceObjectType::Planet;
        bool operator==(const Place&) const = default;
    };
    std::int64_t Position = 0;
    PositionType Type = PositionType::Regular;
    std::vector<Place> SpaceObjects;
    std::vector<SystemAction> SlotActions;
    bool operator==(const SystemObject&) const = default;
};
template <>
const RecordTable& Wire<SystemObject::Place>();
template <>
const RecordTable& Wire<SystemObject>();

struct GalaxyView {
    std::vector<SystemObject> Positions;
    bool operator==(const GalaxyView&) const = default;
};
template <>
const RecordTable& Wire<GalaxyView>();

class GalaxyController final : public Controller {
public:
    GalaxyController(ICancellationTokenFactory& tokens, ZornaApiService& api)
        : Controller(tokens)
        , m_api(api) {}

    /// The solar system of a place.
    Observable<SuccessOrError<GalaxyView>> UpdateGalaxyView(const Coordinate& place);

private:
    ZornaApiService& m_api;
};

}  // namespace zorna
