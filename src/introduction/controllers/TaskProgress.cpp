#include "introduction/controllers/TaskProgress.h"

#include "introduction/controllers/TutorialController.h"
#include "introduction/models/TutorialModel.h"
#include "planet/models/TechnologyModel.h"

namespace zorna {
namespace {

bool IsThere(const TechnologyModel& technologies, const ImiAction& action) {
    if (action.Type != ImmersivePlayerIntroduction::ActionType::BuildTechnology || action.Level == 0 ||
        action.TechnologyDetails == nullptr) {
        return false;
    }
    return technologies.CurrentTechLevelForPlanet(action.TechnologyDetails->Id) >= action.Level;
}

}  // namespace

TaskProgress::TaskProgress(
    const TechnologyModel& technologies, const TutorialModel& model, TutorialController& controller) {
    technologies.AllTechnologies()
        .Subscribe([&technologies, &model, &controller](const auto&) {
            const auto& tracked = model.TrackedChapterAction().Value();
            if (tracked && tracked->StaticData != nullptr && IsThere(technologies, *tracked->StaticData)) {
                controller.UpdateChapters();
            }
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna
