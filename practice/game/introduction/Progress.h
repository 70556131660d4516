#pragma once

#include "practice/game/introduction/Chapters.h"

namespace zorna::practice {

struct World;

// How far the player is, as the server says it: "not-done", "tracked", "claimable", "done"
std::string StateOf(const World& world, const ChapterAction& action);
std::string StateOf(const World& world, const ChapterTask& task);
std::string StateOf(const World& world, const Chapter& chapter);

/// Marks actions as done that ask for something which is there already, such as a level or an amount.
void LookAround(World& world);
/// Marks an action as done and leads the player on to the next one.
void Finish(World& world, const ChapterAction& action);

}  // namespace zorna::practice
