#pragma once

#include "account/records/GameSettings.h"
#include "core/json/TextOrForm.h"
#include "core/streams/ReactiveProperty.h"
#include "events/models/ITutorialModel.h"

namespace zorna {

class TutorialModel final : public ITutorialModel {
public:
    void SetExperienceLevel(zorna::ExperienceLevel level) override { ExperienceLevel = level; }
    void SetHighlightActive(bool isActive) override { IsHighlightActive = isActive; }
    ReactiveProperty<zorna::ExperienceLevel> ExperienceLevel{zorna::ExperienceLevel::Unknown};
    ReactiveProperty<bool> IsHighlightActive;
    ReactiveProperty<UnreadObject> StaticChapters;
};

}  // namespace zorna
