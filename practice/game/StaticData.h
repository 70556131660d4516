#pragma once

#include "practice/endpoints/Answer.h"
#include "practice/game/staticdata/Sets.h"

namespace zorna::practice {

struct StaticDataState {
    /// The server's settings as they travel, so that a test can turn a feature off:
    /// `Settings["features"]["lifeform"]["enabled"] = false`.
    Json Settings = DefaultSettings();
};

}  // namespace zorna::practice
