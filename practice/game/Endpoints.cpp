#include "practice/game/Endpoints.h"

#include <algorithm>

#include "practice/game/Catalogue.h"

namespace zorna::practice {

std::vector<Endpoint> GameEndpoints() {
    std::vector<Endpoint> all;
    // What a feature answers itself comes before the catalogue's fixed replies.
    for (const auto& feature : {SystemEndpoints(), PlayerEndpoints(), CatalogueEndpoints()}) {
        all.insert(all.end(), feature.begin(), feature.end());
    }
    // "{" sorts behind every letter and digit: of two paths that fit, the one with the fixed text comes first.
    std::ranges::stable_sort(all, {}, &Endpoint::Path);
    return all;
}

}  // namespace zorna::practice
