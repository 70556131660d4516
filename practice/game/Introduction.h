#pragma once

#include <set>

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

struct Request;
struct World;

/// How far a player is with the introduction.
struct IntroductionState {
    /// As for everybody who has played for long.
    bool IsOver = true;
    // By their ids
    std::set<int> DoneActions;
    std::set<int> ClaimedTasks;
    std::set<int> ClaimedChapters;
    /// The action that the player is led to; 0: none.
    int Tracked = 0;
};

/// The player begins anew.
void BeginIntroduction(World& world);
/// What a player has just done may be what he was asked for.
void NoticeDeed(World& world, const Request& request);
/// A flight of his has found something, such as "LIFEFORM_FOUND".
void NoticeFind(World& world, const std::string& found);

}  // namespace zorna::practice
