#pragma once

namespace zorna::practice {

struct World;

/// Gives the player the letters that no flight and no order brings: what his alliance and his friends wrote, and what
/// he has kept of former times.
void TellOldNews(World& world);

}  // namespace zorna::practice
