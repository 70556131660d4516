/*
 * Keeps the one table of resources and answers from it which are mined, which has a given name and
 * how all of them look in a locale. The table and the list of mined resources are made on first
 * use and then stay unchanged, so references and pointers into them remain valid.
 */
#include "practice/game/staticdata/Resources.h"

#include <algorithm>

#include "practice/game/staticdata/Sets.h"

namespace zorna::practice {

const std::vector<Resource>& AllResources() {
    // By these values 3 metal equal 2 crystal or 1 deuterium. Rows that leave the value out keep 0
    // and so are neither mined nor tradable nor storable, as with energy.
    static const std::vector<Resource> all{
        {"metal", {"Metal", "Metall"}, true, 1, 22},
        {"crystal", {"Crystal", "Kristall"}, true, 1.5, 23},
        {"deuterium", {"Deuterium", "Deuterium"}, true, 3, 24},
        {"energy", {"Energy", "Energie"}, true},
        {"population", {"Population", "Bevölkerung"}, true},
        {"food", {"Food", "Nahrung"}, true},
        {"darkMatter", {"Dide Zizara", "Dide Zizara"}},
        {"honorScore", {"Honour", "Ehre"}},
        {"tritium", {"Tritium", "Tritium"}},
    };
    return all;
}

const std::vector<std::string>& MinedResources() {
    static const std::vector<std::string> mined = [] {
        std::vector<std::string> found;
        for (const Resource& resource : AllResources()) {
            if (resource.Value > 0) {
                found.push_back(resource.Type);
            }
        }
        return found;
    }();
    return mined;
}

const Resource* FindResource(const std::string& type) {
    // Both calls of AllResources return the same static vector, so the iterators can be compared
    // and the pointer outlives the call.
    const auto found = std::ranges::find(AllResources(), type, &Resource::Type);
    return found != AllResources().end() ? &*found : nullptr;
}

Json ResourcesIn(const std::string& locale) {
    const bool isGerman = locale.starts_with("de");
    Json listed = Json::array();
    for (const Resource& resource : AllResources()) {
        const std::string& name = resource.Name.In(locale);
        // For "de_DE" the first resource gives "Metall: erzeugt". A locale that does not start
        // with "de" gets the English word.
        const auto named = [&](const char* english, const char* german) {
            return name + ": " + (isGerman ? german : english);
        };
        listed.push_back({
            {"name", resource.Type},
            {"displayName", name},
            {"productionName", named("made", "erzeugt")},
            {"consumptionName", named("used", "verbraucht")},
            {"protectedName", named("safe", "sicher")},
            {"protectionName", named("protection", "Schutz")},
            {"scope", resource.IsOnPlanets ? "spaceObject" : "player"},
            {"traits", resource.Value > 0 ? Json::array({"tradable", "storable"}) : Json::array()},
            {"scopeSpaceObjectTypes", resource.IsOnPlanets ? Json::array({"planet", "moon"}) : Json::array()},
        });
    }
    return listed;
}

}  // namespace zorna::practice
