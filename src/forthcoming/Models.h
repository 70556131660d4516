#pragma once

#include "core/streams/ReactiveProperty.h"
#include "player/models/IAchievementsModel.h"
#include "social/models/IAllianceModel.h"

namespace zorna {

class AllianceModel final : public IAllianceModel {
public:
    void SetHasAlliance(bool hasAlliance) override { HasAlliance = hasAlliance; }
    void SetPendingApplication(std::optional<Application> application) override {
        PendingApplication = std::move(application);
    }
    ReactiveProperty<bool> HasAlliance;
    ReactiveProperty<std::optional<Application>> PendingApplication;
};

class AchievementsModel final : public IAchievementsModel {
public:
    void SetPlanetsWithAchievementSkin(std::vector<Achievements::Planet> planets) override {
        PlanetsWithAchievementSkin = std::move(planets);
    }
    ReactiveProperty<std::vector<Achievements::Planet>> PlanetsWithAchievementSkin;
};

}  // namespace zorna
