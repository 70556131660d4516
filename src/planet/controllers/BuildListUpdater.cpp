#include "planet/controllers/BuildListUpdater.h"

#include <algorithm>

#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/ServerDateTime.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kAtOnce = 500ms;
constexpr Milliseconds kFirstRetry = 1s;
constexpr Milliseconds kLongestRetry = 60s;
/// Timers are not made for months.
constexpr Milliseconds kLongestWait = 24h;

}  // namespace

BuildListUpdater::BuildListUpdater(SignalBus& signalBus, PlanetController& planets, const PlanetModel& planet)
    : m_planets(planets)
    , m_planet(planet) {
    planet.BuildList.Subscribe([this](const auto&) { OnBuildListChanged(); }).AddTo(m_lifetime);
    signalBus.Subscribe<ApplicationResumedSignal>([this](const auto&) { OnBuildListChanged(); }).AddTo(m_lifetime);
    signalBus.Subscribe<ApplicationHaltSignal>([this](const auto&) { m_timer.Dispose(); }).AddTo(m_lifetime);
    signalBus.Subscribe<OnSceneLoading>([this](const auto&) { m_timer.Dispose(); }).AddTo(m_lifetime);
}

const BuildListEntry* BuildListUpdater::NextFinishing() const {
    const auto& lists = m_planet.BuildList.Value();
    const auto entries = lists ? lists->All() : std::vector<const BuildListEntry*>();
    const auto next = std::ranges::min_element(entries, {}, [](const BuildListEntry* entry) { return entry->EndTime; });
    return next != entries.end() ? *next : nullptr;
}

void BuildListUpdater::OnBuildListChanged() {
    m_timer.Dispose();
    const BuildListEntry* next = NextFinishing();
    if (next == nullptr) {
        return;
    }
    m_retry = kFirstRetry;
    const Milliseconds left = next->RemainingTimeSpan();
    if (left > kLongestWait) {
        Wait(kLongestWait, &BuildListUpdater::OnBuildListChanged);
    } else {
        Wait(left > Milliseconds::zero() ? left : kAtOnce, &BuildListUpdater::OnTimerElapsed);
    }
}

void BuildListUpdater::OnTimerElapsed() {
    m_planets.UpdateBuildList();
    Wait(m_retry, &BuildListUpdater::OnTimerElapsed);
    m_retry = std::min(2 * m_retry, kLongestRetry);
}

void BuildListUpdater::Wait(Milliseconds wait, void (BuildListUpdater::*then)()) {
    m_timer = Timer(wait).Subscribe([this, then](std::int64_t) { (this->*then)(); });
}

}  // namespace zorna
