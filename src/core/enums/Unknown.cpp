#include "core/enums/Unknown.h"

#include "core/enums/App.h"
#include "core/enums/Classes.h"
#include "core/enums/Galaxy.h"
#include "core/enums/Messages.h"
#include "core/enums/Missions.h"
#include "core/enums/NewsFeedType.h"
#include "core/enums/Players.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"

namespace zorna {
namespace {

template <class E>
constexpr bool IsRight() {
    static_assert(
        kUnknown<E> == E::Unknown, "a new member stands behind Unknown, so that all others keep their numbers");
    return true;
}

template <class... E>
constexpr bool kAreRight = (IsRight<E>() && ...);

static_assert(kAreRight<ActionType, ClassActivationType, CombatSide, DestroyedType, FleetOperationType, HPRankType,
    MessageCategoryType, NewsFeedType, NotBuyableItemReason, PositionActionType, ReasonType, ResourceType, Scene>);

}  // namespace
}  // namespace zorna
