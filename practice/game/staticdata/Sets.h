#pragma once

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

/// The rules of the server, as they travel.
Json DefaultSettings();

/// A set of static data by its name, in the language of a locale such as "de_DE"; null when there is no such set.
Json StaticSetIn(const std::string& name, const std::string& locale);

Json ResourcesIn(const std::string& locale);
Json MissionsIn(const std::string& locale);
Json NpcsIn(const std::string& locale);
Json MessageCategoriesIn(const std::string& locale);
Json LifeformsIn(const std::string& locale);
Json CharacterClassesIn(const std::string& locale);
Json AllianceClassesIn(const std::string& locale);
Json OnboardingRewardsIn(const std::string& locale);
Json OfficersIn(const std::string& locale);
Json ItemsIn(const std::string& locale);
Json ItemCategoriesIn(const std::string& locale);

}  // namespace zorna::practice
