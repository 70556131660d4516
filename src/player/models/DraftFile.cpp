#include "player/models/DraftFile.h"

#include "player/models/PlayerModel.h"

namespace zorna {

std::string DraftFile::Name() const {
    const auto& player = m_player.Player().Value();
    return player ? player->PlatformAccountId : std::string();
}

}  // namespace zorna
