#pragma once

namespace zorna {

enum class ExperienceLevel;

/// Keeps how much the player is guided, which each fetch of the settings tells.
class ITutorialModel {
public:
    virtual ~ITutorialModel() = default;
    virtual void SetExperienceLevel(ExperienceLevel level) = 0;
    virtual void SetHighlightActive(bool isActive) = 0;
};

}  // namespace zorna
