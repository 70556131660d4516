#pragma once

#include <string>

namespace zorna::practice {

/// Draws an item as the shop shows it, in the light of its grade: "metal-30". Gives the bytes of a picture.
std::string DrawItem(const std::string& id, int side);

}  // namespace zorna::practice
