#include "planet/controllers/TechnologyUpdater.h"

#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/time/TimerWithFocus.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/records/PlanetTechnology.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

}  // namespace

bool TechnologyUpdater::ShouldFetch(const PlanetTechnology& technology) {
    return !technology.Build && !technology.Upgrade && technology.Consumption.empty() && technology.Production.empty();
}

bool TechnologyUpdater::IsTaken(const PlanetTechnology& offered, std::int64_t levelNow) const {
    const auto isTaken = [&](std::int64_t level) { return offered.Upgrade && level >= offered.Upgrade->TargetLevel; };
    return isTaken(levelNow) ||
           std::ranges::any_of(m_planet.GetBuildListForBuildType(offered.Types), [&](const BuildListEntry& entry) {
               return entry.Technology && entry.Technology->Id == offered.TechnologyId() && isTaken(entry.Level);
           });
}

void TechnologyUpdater::FetchTechnologyUpdate(const Static::Technology& technology, std::function<void()> onSuccess) {
    const bool isHeldBack = m_planet.IsSwitchingPlanets.Value() && !AllowFetchDuringPlanetSwitch;
    if (isHeldBack || technology.Id == m_lastFetchedTechId) {
        return;
    }
    m_lastFetchedTechId = technology.Id;
    m_threshold = Timer(1s).Subscribe([this](std::int64_t) { m_lastFetchedTechId = kNone; });
    m_planets.GetCurrentSpaceObjectTechnology(technology.Id)
        .SubscribeOnce([this, onSuccess = std::move(onSuccess), number = ++m_fetches](const SuccessOrError<>& result) {
            if (number == m_fetches && result.IsSuccess()) {
                onSuccess();
            }
        })
        .WhileEnabled(&m_screen);
}

void TechnologyUpdater::SetBuildableTechnologyPolling(std::function<void()> onNext) {
    m_polling = TimerWithFocus(3s, 3s).Subscribe([onNext = std::move(onNext)](std::int64_t) { onNext(); });
}

void TechnologyUpdater::Terminate() {
    m_lastFetchedTechId = kNone;
    m_threshold.Dispose();
    m_polling.Dispose();
}

}  // namespace zorna
