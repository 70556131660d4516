#pragma once

#include "api/records/GameVersion.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// What the joined game server tells of itself.
struct GameModel {
    /// The version of the game; nothing until the server has told it.
    ReactiveProperty<std::optional<zorna::GameVersion>> GameVersion;
};

}  // namespace zorna
