#include "api/requests/RequestCollection.h"
#include "api/transport/Clients.h"
#include "app/features/Features.h"
#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "core/enums/panels/IntroductionPanels.h"
#include "introduction/controllers/TutorialController.h"
#include "introduction/models/HighlighterModel.h"
#include "introduction/models/TutorialModel.h"
#include "introduction/screens/narration/NarrationController.h"
#include "introduction/screens/showcase/FeatureShowcase.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<TutorialModel>();
    services
        .Bind<HighlighterModel>([](const PlayerModel& player, const TutorialModel& tutorial) {
            auto model = std::make_shared<HighlighterModel>(player, tutorial.IsHighlightActive);
            model->Follow(tutorial);
            return model;
        })
        .NonLazy();
    services.Bind<TutorialController>();
    services.Bind<NarrationController>();
    services.Bind<FeatureShowcase>().NonLazy(kWhenAllIsThere);
}

}  // namespace

Feature IntroductionFeature() {
    return {.Bind = Bind,
        .Panels = {{Tutorial_ChapterSelection, "ChapterSelectionView", {"tasks", "Tutorial.ChapterOverview"}}}};
}

}  // namespace zorna
