#pragma once

#include <string>
#include <vector>

namespace zorna {

/// The keys of all that a crew may tell, by their numbers on the wire; the first, 0, says nothing.
const std::vector<std::string>& ExpeditionKeys();
/// The keys of what a crew may have noticed of others.
const std::vector<std::string>& ExpeditionEspionageKeys();

}  // namespace zorna
