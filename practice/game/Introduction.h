#pragma once

#include <set>

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

struct Request;
struct World;

/// How far a player is with the introduction.
struct IntroductionState {
    /// The introduction is over, as for everybody who has played for long.
    bool IsOver = true;
    // What is done, by ids
    std::set<int> DoneActions;
    std::set<int> ClaimedTasks;
    std::set<int> ClaimedChapters;
    /// The action that the player is led to; 0: none.
    int Tracked = 0;
};

/// Lets the player begin the introduction anew.
void BeginIntroduction(World& world);
/// Looks whether the request that a player has just made does what he was asked for.
void NoticeDeed(World& world, const Request& request);
/// A flight of the player has found something, such as "LIFEFORM_FOUND".
void NoticeFind(World& world, const std::string& found);

}  // namespace zorna::practice
