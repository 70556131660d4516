#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// Whom a shared report or an alliance's broadcast goes to.
struct Recipient {
    enum class Types { AllianceRank, Player };

    Types Type = Types::Player;
    /// The id of the rank or of the player.
    std::int64_t Id = 0;
    bool operator==(const Recipient&) const = default;
};
using Recipients = std::vector<Recipient>;

template <>
struct JsonForm<Recipient> {
    static void Write(JsonWriter& writer, const Recipient& recipient);
};

}  // namespace zorna
