#pragma once

#include "api/records/Pages.h"
#include "fleet/records/JumpGateTargets.h"
#include "player/records/Player.h"
#include "social/records/Alliance.h"

namespace zorna {

/// A player that a search has found, with one of his planets and what can be done with him.
struct PlayerSearchResult {
    zorna::Player Player;
    std::optional<BasicSpaceObject> SpaceObject;
    std::vector<ActionType> Actions;
    /// Two results are equal when they show the same player, whichever planet they name.
    bool operator==(const PlayerSearchResult& other) const {
        return Player == other.Player && Actions == other.Actions;
    }
};
template <>
const RecordTable& Wire<PlayerSearchResult>();

/// A planet or moon that a search has found, with what can be done with its owner.
struct SpaceObjectSearchResult {
    BasicOwnableSpaceObject SpaceObject;
    std::vector<ActionType> Actions;
    bool operator==(const SpaceObjectSearchResult&) const = default;
};
template <>
const RecordTable& Wire<SpaceObjectSearchResult>();

struct AllianceSearchResult : Alliance {
    std::int64_t MemberCount = 0;
    std::optional<ShortResult> Highscore;
    /// The address of the alliance's picture.
    std::string Logo;
    bool operator==(const AllianceSearchResult&) const = default;
};
template <>
const RecordTable& Wire<AllianceSearchResult>();
using AllianceSearchResults = std::vector<AllianceSearchResult>;

namespace Search {

struct AllianceSearchResult {
    zorna::Pages Pages;
    AllianceSearchResults Results;
};

}  // namespace Search

template <>
const RecordTable& Wire<Search::AllianceSearchResult>();

}  // namespace zorna
