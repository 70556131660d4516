#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// Where a player stands among all players of the server.
struct Highscore {
    std::int64_t Position = 0;
    std::int64_t TotalNumberOfPlayers = 0;
    std::int64_t Score = 0;
    bool operator==(const Highscore&) const = default;
};
template <>
const RecordTable& Wire<Highscore>();

/// A position in the highscore with its points.
struct ShortResult {
    std::int64_t Position = 0;
    std::int64_t Points = 0;
    bool operator==(const ShortResult&) const = default;
};
template <>
const RecordTable& Wire<ShortResult>();

}  // namespace zorna
