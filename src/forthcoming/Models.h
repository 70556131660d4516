#pragma once

#include "account/records/GameSettings.h"
#include "core/json/TextOrForm.h"
#include "core/streams/ReactiveProperty.h"
#include "events/models/ITutorialModel.h"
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

class TutorialModel final : public ITutorialModel {
public:
    void SetExperienceLevel(zorna::ExperienceLevel level) override { ExperienceLevel = level; }
    void SetHighlightActive(bool isActive) override { IsHighlightActive = isActive; }
    ReactiveProperty<zorna::ExperienceLevel> ExperienceLevel{zorna::ExperienceLevel::Unknown};
    ReactiveProperty<bool> IsHighlightActive;
    ReactiveProperty<UnreadObject> StaticChapters;
};

}  // namespace zorna
