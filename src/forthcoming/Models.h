#pragma once

#include "account/records/GameSettings.h"
#include "core/json/TextOrForm.h"
#include "core/streams/ReactiveProperty.h"
#include "events/models/ITutorialModel.h"
#include "player/models/IAchievementsModel.h"

namespace zorna {

class AchievementsModel final : public IAchievementsModel {
public:
    void SetPlanetsWithAchievementSkin(std::vector<Achievements::Planet> planets) override {
        PlanetsWithAchievementSkin = std::move(planets);
    }
    ReactiveProperty<std::vector<Achievements::Planet>> PlanetsWithAchievementSkin;
};

class TutorialModel final : public ITutorialModel {
public:
    void SetExperienceLevel(zorna::ExperienceLevel level) override { ExperienceLevel = level; }
    void SetHighlightActive(bool isActive) override { IsHighlightActive = isActive; }
    ReactiveProperty<zorna::ExperienceLevel> ExperienceLevel{zorna::ExperienceLevel::Unknown};
    ReactiveProperty<bool> IsHighlightActive;
    ReactiveProperty<UnreadObject> StaticChapters;
};

}  // namespace zorna
