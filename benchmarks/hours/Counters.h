#pragma once

#include <map>
#include <string>

namespace zorna {

class PracticeClient;

/// Each number that the game's frame shows, and each thing under way, by its name.
using Counters = std::map<std::string, double>;

/// Those in which the client differs from what the server answers now, as "metal 4200, not 4100". What grows may be a
/// few seconds apart.
std::map<std::string, std::string> FindDifferences(PracticeClient& client);

}  // namespace zorna
