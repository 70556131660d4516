/*
 * Compares the class that a member of an enumeration asks for with the class of the player in the
 * current game.
 */
#include "core/enums/IGameFacts.h"

#include "core/enums/Classes.h"
#include "core/enums/EnumAttributeReaders.h"

namespace zorna {

bool detail::CanBeBuilt(const EnumTable& table, std::int64_t value) {
    const PlayerClassTypes required = AttributesOf(table, value).playerClass;
    const IGameFacts* game = IGameFacts::FindCurrent();
    // A zero class means that none is required, so such a member passes even without a game. A
    // player class that is still absent is an empty optional, which never equals a required one.
    return required == PlayerClassTypes{} || (game != nullptr && game->PlayerClass() == required);
}

}  // namespace zorna
