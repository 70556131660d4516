#include "practice/game/Endpoints.h"

#include <algorithm>

namespace zorna::practice {

std::vector<Endpoint> GameEndpoints() {
    std::vector<Endpoint> all;
    for (const auto& feature : {SystemEndpoints(), PlayerEndpoints(), StaticDataEndpoints()}) {
        all.insert(all.end(), feature.begin(), feature.end());
    }
    // "{" sorts behind every letter and digit: of two paths that fit, the one with the fixed text comes first.
    std::ranges::sort(all, {}, &Endpoint::Path);
    return all;
}

}  // namespace zorna::practice
