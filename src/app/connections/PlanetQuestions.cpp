#include "app/connections/PlanetQuestions.h"

#include "planet/models/PlanetModel.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

PlanetQuestions::PlanetQuestions(const PlanetModel& planet, ModalFactory& modals, ToolTipController& toasts) {
    planet.CurrentSpaceObject()
        .Subscribe([&modals, &toasts, shown = std::int64_t{0}](const std::optional<SpaceObject>& current) mutable {
            const std::int64_t before = std::exchange(shown, current ? current->Id : 0);
            if (before != 0 && before != shown && modals.CloseQuestionsOfPlanet()) {
                toasts.ShowInfoForKey("CLIENT_OTHER_PLANET");
            }
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna
