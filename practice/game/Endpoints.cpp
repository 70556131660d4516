#include "practice/game/Endpoints.h"

#include <algorithm>

#include "practice/store/Store.h"

namespace zorna::practice {
namespace {

constexpr std::vector<Endpoint> (*kFeatures[])() = {
    SystemEndpoints,
    PlayerEndpoints,
    ProfileEndpoints,
    AchievementEndpoints,
    PlanetEndpoints,
    TechnologyEndpoints,
    BuildListEndpoints,
    FleetEndpoints,
    UnionEndpoints,
    TemplateEndpoints,
    JumpGateEndpoints,
    WreckEndpoints,
    SystemViewEndpoints,
    ScanEndpoints,
    RelocationEndpoints,
    SearchEndpoints,
    BuddyEndpoints,
    ConversationEndpoints,
    AllianceEndpoints,
    AllianceMemberEndpoints,
    AllianceApplicationEndpoints,
    MailEndpoints,
    EventEndpoints,
    NotesEndpoints,
    IntroductionEndpoints,
    ClassEndpoints,
    HighscoreEndpoints,
    LifeformEndpoints,
    ItemEndpoints,
    OfficerEndpoints,
    PackageEndpoints,
    ProductEndpoints,
    ExchangeEndpoints,
    ScrapEndpoints,
    ImportExportEndpoints,
    SettingsEndpoints,
    StaticDataEndpoints,
};

}  // namespace

std::vector<Endpoint> GameEndpoints() {
    std::vector<Endpoint> all;
    for (const auto& endpointsOf : kFeatures) {
        const auto feature = endpointsOf();
        all.insert(all.end(), feature.begin(), feature.end());
    }
    // The order of the paths decides which one answers. "{" sorts behind every letter and digit: of two paths that fit,
    // the one with the fixed text comes first.
    std::ranges::sort(all, {}, &Endpoint::Path);
    return all;
}

}  // namespace zorna::practice
