/*
 * Turns the name of a set into its JSON by way of a fixed table of functions that all take a
 * locale.
 */
#include "practice/game/staticdata/Sets.h"

#include <map>

#include "practice/game/staticdata/Technologies.h"

namespace zorna::practice {

Json StaticSetIn(const std::string& name, const std::string& locale) {
    static const std::map<std::string, Json (*)(const std::string&)> sets{
        {"technologies", TechnologiesIn},
        {"resources", ResourcesIn},
        {"missions", MissionsIn},
        {"npcs", NpcsIn},
        {"items", ItemsIn},
        {"itemCategories", ItemCategoriesIn},
        {"officers", OfficersIn},
        {"messageCategories", MessageCategoriesIn},
        {"lifeforms", LifeformsIn},
        {"characterClasses", CharacterClassesIn},
        {"allianceClasses", AllianceClassesIn},
        {"onboardingRewards", OnboardingRewardsIn},
    };
    const auto set = sets.find(name);
    // Only the function asked for runs, and anew on each call. The null for an unknown name
    // differs from the empty array of a set without entries.
    return set != sets.end() ? set->second(locale) : Json();
}

}  // namespace zorna::practice
