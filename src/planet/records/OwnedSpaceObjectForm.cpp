/*
 * Resolves an id against the current player's planets and hands out a new object made from the
 * match. The result is true on each path, so a bad id shows only as a null value and a captured
 * exception.
 */
#include "planet/records/OwnedSpaceObjectForm.h"

#include <stdexcept>

#include "core/logging/CrashHandler.h"
#include "player/models/PlayerModel.h"

namespace zorna {

bool OwnedSpaceObjectForm::Read(JsonNode node, std::shared_ptr<const BasicSpaceObject>& value) {
    // Cleared first, so the early return cannot leave an older object behind.
    value.reset();
    const PlayerModel* player = PlayerModel::FindCurrent();
    // Without a player or any planets an id cannot be checked, so it gives null unreported.
    if (node.IsNull() || player == nullptr || player->SpaceObjects()->empty()) {
        return true;
    }
    std::int64_t id = 0;
    const bool isNumber = JsonForm<std::int64_t>::Read(node, id);
    if (const Player::SpaceObject* owned = isNumber ? player->GetSpaceObject(id) : nullptr) {
        value = std::make_shared<BasicSpaceObject>(*owned);
        return true;
    }
    const std::string problem = isNumber ? "names none of the player's planets" : TakeJsonProblem();
    CrashHandler::CaptureException(std::make_exception_ptr(std::runtime_error("an id " + problem)), {{"value", id}});
    return true;
}

}  // namespace zorna
