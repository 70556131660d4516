#pragma once

#include <string>
#include <vector>

namespace zorna::practice {

/// The player's feedback as it travels, hence the names.
struct Feedback {
    std::string text, type, platform, phone, appVersion, installationId;
};

struct SystemState {
    std::string Version = "12.4.0";
    std::string StaticDataHash = "practice-1";
    bool AttackBlock = false;
    std::vector<Feedback> Feedbacks = {};
};

}  // namespace zorna::practice
