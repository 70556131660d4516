#include "player/models/BuildListSpaceObjectConverter.h"

#include "player/models/PlayerModel.h"

namespace zorna {

const SpaceObjects* detail::OwnSpaceObjects::Records() {
    const PlayerModel* player = PlayerModel::FindCurrent();
    const bool hasSome = player != nullptr && !player->SpaceObjects()->empty();
    return hasSome ? &player->SpaceObjects().Value() : nullptr;
}

}  // namespace zorna
