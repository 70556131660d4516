#include "forthcoming/Galaxy.h"

#include <algorithm>

#include "api/requests/LostQuestion.h"
#include "core/enums/EnumTable.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<PositionType>() {
    using enum PositionType;
    static const EnumTable table(
        Unknown, {{Regular, "Regular"}, {InfiniteSpace, "InfiniteSpace"}, {Unknown, "Unknown"}});
    return table;
}

bool SystemAction::IsPossible() const {
    return std::ranges::all_of(
        NotPossibleReasonList, [](const Reason& reason) { return reason.Type == NotPossibleReasonType::None; });
}

template <>
const RecordTable& Wire<SystemAction::Reason>() {
    static const RecordTable table = TableFor<SystemAction::Reason>({{"reason", &SystemAction::Reason::Type}});
    return table;
}

template <>
const RecordTable& Wire<SystemAction>() {
    using T = SystemAction;
    static const RecordTable table =
        TableFor<T>({{"type", &T::Type}, {"notPossibleReasons", &T::NotPossibleReasonList}});
    return table;
}

template <>
const RecordTable& Wire<SystemObject::Place>() {
    static const RecordTable table = TableFor<SystemObject::Place>({{"type", &SystemObject::Place::Type}});
    return table;
}

template <>
const RecordTable& Wire<SystemObject>() {
    using T = SystemObject;
    static const RecordTable table = TableFor<T>({
        {"position", &T::Position},
        {"type", &T::Type},
        {"actions", &T::SlotActions},
        {"spaceObjects", &T::SpaceObjects},
    });
    return table;
}

template <>
const RecordTable& Wire<GalaxyView>() {
    static const RecordTable table = TableFor<GalaxyView>({{"positions", &GalaxyView::Positions}});
    return table;
}

Observable<SuccessOrError<GalaxyView>> GalaxyController::UpdateGalaxyView(const Coordinate& place) {
    if (!place.IsValidSystem()) {
        const Subject<SuccessOrError<GalaxyView>> subject;
        OnNextOnce<SuccessOrError<GalaxyView>>(subject, General::Error("E_INVALID_SYSTEM_COORDINATES"));
        return subject;
    }
    return Request<SuccessOrError<GalaxyView>>(
        [this, place](std::stop_token ct) { return m_api.PostGalaxyViewAsync(place.Galaxy, place.System, ct); })
        .WithResponse<GalaxyView>(200)
        .OnDone(&TellOfLostQuestion<SuccessOrError<GalaxyView>>)
        .Execute();
}

}  // namespace zorna
