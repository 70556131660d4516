#include "practice/game/Endpoints.h"

#include <algorithm>

#include "practice/game/Catalogue.h"

namespace zorna::practice {

std::vector<Endpoint> GameEndpoints() {
    std::vector<Endpoint> all;
    for (const auto& feature :
        {SystemEndpoints(), PlayerEndpoints(), PlanetEndpoints(), TechnologyEndpoints(), BuildListEndpoints(),
            FleetEndpoints(), UnionEndpoints(), TemplateEndpoints(), JumpGateEndpoints(), WreckEndpoints(),
            SystemViewEndpoints(), ScanEndpoints(), RelocationEndpoints(), SearchEndpoints(), BuddyEndpoints(),
            ConversationEndpoints(), MailEndpoints(), NotesEndpoints(), SettingsEndpoints(), StaticDataEndpoints()}) {
        all.insert(all.end(), feature.begin(), feature.end());
    }
    // "{" sorts behind every letter and digit: of two paths that fit, the one with the fixed text comes first.
    std::ranges::sort(all, {}, &Endpoint::Path);
    // What no feature answers gets the catalogue's fixed reply.
    const auto catalogue = CatalogueEndpoints();
    all.insert(all.end(), catalogue.begin(), catalogue.end());
    return all;
}

}  // namespace zorna::practice
