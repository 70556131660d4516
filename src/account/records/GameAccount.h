#pragma once

#include "core/json/WhatFits.h"
#include "core/time/Clock.h"

namespace zorna {

/// A labelled fact about a game account.
struct Detail {
    std::string Type;
    std::string Title;
    std::string Value;
    bool operator==(const Detail&) const = default;
};
template <>
const RecordTable& Wire<Detail>();

/// An account of the lobby user on one server.
struct GameAccount {
    /// The key of the server.
    std::string AccountGroup;
    std::string Name;
    TimePoint BannedUntil;
    std::string BannedReason;
    TimePoint LastPlayed;
    std::vector<Detail> Details;
    std::string Id;
    std::string GameId;
    std::string GameEnvironmentId;

    /// Set on the account that was just created. The lobby knows nothing of it, and it plays no part in comparisons.
    bool IsFirstTimeUser = false;

    /// When the last day of the ban begins.
    TimePoint EndOfBan() const;
    bool IsBanned() const;
    std::int32_t Rank() const;
    bool IsVacationModeActive() const;
    bool operator==(const GameAccount& other) const;
};
template <>
const RecordTable& Wire<GameAccount>();
template <>
struct JsonForm<GameAccount> : WhatFits<GameAccount> {};

using GameAccounts = std::vector<GameAccount>;

}  // namespace zorna
