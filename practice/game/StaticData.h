#pragma once

#include "practice/endpoints/Answer.h"
#include "practice/game/staticdata/Sets.h"

namespace zorna::practice {

struct StaticDataState {
    /// As they travel, so that a test can turn a feature off: `Settings["features"]["lifeform"]["enabled"] = false`.
    Json Settings = DefaultSettings();
};

/// A set of static data by its name, in the language of a locale such as "de_DE"; null when there is no such set.
Json StaticSetIn(const std::string& name, const std::string& locale);

}  // namespace zorna::practice
