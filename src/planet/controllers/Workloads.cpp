#include "planet/controllers/Workloads.h"

#include "core/results/IErrorToast.h"
#include "core/streams/FirstOrNone.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "player/controllers/PlayerController.h"

namespace zorna {

std::int64_t Workloads::Of(const PlanetTechnology& technology) const {
    const auto choice = m_choices.find(IdentityOf(technology));
    return choice != m_choices.end() ? choice->second.Workload
                                     : technology.Workload.value_or(WorkloadInformation()).Current;
}

Observable<SuccessOrError<>> Workloads::Choose(const PlanetTechnology& technology, std::int64_t workload) {
    if (workload == Of(technology)) {
        return {};
    }
    if (technology.PlanetId != m_planet.TargetSpaceObjectId()) {
        // The mine is that of the planet before until all of the next one is there.
        IErrorToast::TellError({"Generic.OneMoment"});
        return {};
    }
    const Identity identity = IdentityOf(technology);
    const std::int64_t number = ++m_lastNumber;
    m_choices[identity] = {workload, number};
    const auto choosing = m_players.UpdateResourceSettings(technology.TechnologyId(), workload);
    FirstOrNone(choosing)
        .Subscribe([=, this](const std::optional<SuccessOrError<>>& result) {
            const auto choice = m_choices.find(identity);
            if (choice == m_choices.end() || choice->second.Number != number) {
                // The player has changed his mind since, and need not hear what has become of this choice.
                return;
            }
            if (IsSuccess(result)) {
                Keep(identity, workload);
            } else if (result) {
                IErrorToast::TellError(result->LocalizedError());
            }
            m_choices.erase(identity);
            m_answers.OnNext({});
        })
        .AddTo(m_lifetime);
    return choosing;
}

/// Writes the choice into the model, so that the next one is compared with it.
void Workloads::Keep(const Identity& technology, std::int64_t workload) {
    const PlanetTechnologyPtr known = m_technologies.GetPlanetaryTechnology(technology.first);
    if (known && known->Workload && IdentityOf(*known) == technology) {
        PlanetTechnology changed = *known;
        changed.Workload->Current = workload;
        m_planets.Keep({std::move(changed)}, known->PlanetId);
    }
    m_planets.RefreshPlanetData();
}

}  // namespace zorna
