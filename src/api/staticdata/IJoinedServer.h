#pragma once

#include <optional>

#include "api/records/GameVersion.h"

namespace zorna {

/// The game server that the player has joined, as far as its static data depend on it.
class IJoinedServer {
public:
    virtual ~IJoinedServer() = default;
    /// The account group of the selected game account.
    virtual std::string AccountGroup() const = 0;
    /// Nothing until the server has told it.
    virtual const std::optional<GameVersion>& Version() const = 0;
};

}  // namespace zorna
