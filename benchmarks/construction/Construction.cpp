// Measures what the screens of construction cost the client's main thread, on a planet with everything built and six
// running queues.
#include <QCoreApplication>
#include <QGuiApplication>
#include <QQuickWindow>
#include <QTemporaryDir>
#include <algorithm>
#include <cstdio>

#include "benchmarks/Anchor.h"
#include "benchmarks/Measure.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/time/EverySecond.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/construction/ResourceConstructionPanel.h"
#include "practice/game/staticdata/Technologies.h"
#include "shell/platform/QtClock.h"
#include "tests/PracticeClient.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/navigation/control/IPanelControl.h"

namespace {

using namespace std::chrono_literals;
using zorna::PanelEnum;

constexpr int kRuns = 5;
/// As many as the screen has.
constexpr int kPlainItems = 100;
// The least number of ticks that each run waits for.
constexpr std::size_t kTicks = 5;
constexpr auto kRest = 5s;
/// At the planet, before anything is opened.
constexpr auto kFirstLook = 3s;
constexpr PanelEnum kScreens[] = {zorna::Game_HomePlanet_Overview_ResourceConstruction,
    zorna::Game_HomePlanet_Overview_Shipyard, zorna::Game_HomePlanet_Overview_Defenses};

/// Tells how long the counters take with each second.
class TickClock final : public zorna::Clock {
public:
    explicit TickClock(zorna::Clock& real)
        : m_real(real) {}
    zorna::TimePoint UtcNow() const override { return m_real.UtcNow(); }
    // Leaves the delay to the real clock and wraps the action. The flag is cleared before the
    // action runs, and the subscription made in Count sets it if the action turns out to publish
    // the second. Only then is the time kept, so other timers add nothing to Ticks. The wrapper
    // holds a pointer to this clock, which must outlive the actions still waiting.
    zorna::Subscription After(zorna::Milliseconds delay, std::function<void()> action) override {
        return m_real.After(delay, [this, action = std::move(action)] {
            m_isTick = false;
            const double before = ProcessorMilliseconds();
            action();
            if (m_isTick) {
                Ticks.push_back(ProcessorMilliseconds() - before);
            }
        });
    }
    // Before this call nothing sets m_isTick, so the opening of the screens leaves Ticks empty.
    void Count() {
        m_counting = zorna::EverySecond().Subscribe([this](zorna::Unit) { m_isTick = true; });
    }

    std::vector<double> Ticks;

private:
    // Not owned: it belongs to the client's services.
    zorna::Clock& m_real;
    bool m_isTick = false;
    // Declared last and so released first, before the members that its callback uses.
    zorna::Subscription m_counting;
};

void BuildEverything(zorna::practice::World& world) {
    zorna::practice::Planet& planet = world.Planets.Find(1);
    for (const auto& technology : zorna::practice::AllTechnologies()) {
        if (!technology.Type.ends_with("research") &&
            (technology.Lifeform == 0 || technology.Lifeform == planet.Lifeform)) {
            // Only what the planet lacks is set to 1; what it already has keeps its value.
            planet.Has.try_emplace(technology.Id, 1);
        }
    }
}

/// Opens the screen and waits until all of it is there.
double MillisecondsToOpen(zorna::PracticeClient& client, PanelEnum screen) {
    const double before = ProcessorMilliseconds();
    client.Get<zorna::IPanelControl>().GoTo(screen);
    // The screen counts as open once a visible panel has stopped loading and the selected
    // technology has an Upgrade or a Build. Time in which this thread sleeps meanwhile costs
    // nothing, as only its processor time is read.
    client.Await("the screen", [&] {
        const auto panels = zorna::TransformExtensions::GetComponentsInRealChildren<zorna::ResourceConstructionPanel>(
            *client.Client->Window().contentItem());
        const auto& shown = client.Get<zorna::TechnologyModel>().SelectedPlanetaryTechnology.Value();
        return std::ranges::any_of(panels,
                   [](const auto* panel) { return panel->isVisible() && !panel->property("isLoading").toBool(); }) &&
               shown && (shown->Upgrade || shown->Build);
    });
    // One more turn handles what is still queued when the condition comes true, so that it counts
    // towards the opening.
    QCoreApplication::processEvents();
    return ProcessorMilliseconds() - before;
}

/// While the player only looks at what counts down.
double FramesPerSecond(const zorna::PracticeClient& client) {
    const auto frames = std::make_shared<int>(0);
    QQuickWindow& window = client.Client->Window();
    // With the window as context the lambda runs in the window's thread, so the count needs no
    // lock even if another thread swaps the frames.
    const auto counting = QObject::connect(&window, &QQuickWindow::frameSwapped, &window, [frames] { ++*frames; });
    Wait(kRest);
    QObject::disconnect(counting);
    // Five frames within the five seconds of kRest give 1.0.
    return static_cast<double>(*frames) / kRest.count();
}

// Collects the figures of all runs, which are reduced to medians only when printed. Each run adds
// one to First, Again and Frames, and at least kTicks to Ticks.
struct Costs {
    std::vector<double> First;
    std::vector<double> Again;
    std::vector<double> Ticks;
    std::vector<double> Frames;
};

void Measure(Costs& costs) {
    const QTemporaryDir device;
    zorna::PracticeClient client(device.path().toStdString());
    // The planet is filled before the client opens, so that the client finds everything built from
    // its first look.
    client.Server.Visit(BuildEverything);
    client.Open();
    TickClock clock(client.Client->Services().Get<zorna::QtClock>());
    client.EnterGame();
    client.StopRefreshing();
    Wait(kFirstLook);
    costs.First.push_back(MillisecondsToOpen(client, kScreens[0]));
    // Only the return to kScreens[0] is kept; the two screens before it serve to leave it. The
    // last step leaves kScreens[1] open, and the ticks and frames below are measured there.
    for (const PanelEnum screen : {kScreens[1], kScreens[2], kScreens[0], kScreens[1]}) {
        const double time = MillisecondsToOpen(client, screen);
        if (screen == kScreens[0]) {
            costs.Again.push_back(time);
        }
    }
    clock.Count();
    client.Await("the counters", [&] { return clock.Ticks.size() >= kTicks; });
    costs.Ticks.insert(costs.Ticks.end(), clock.Ticks.begin(), clock.Ticks.end());
    costs.Frames.push_back(FramesPerSecond(client));
    // The client has to go while the clock still stands. The clock is declared later and would
    // otherwise be destroyed first, though actions still waiting in the client point to it.
    client.Client.reset();
}

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationVersion("1.2.3");
    const QGuiApplication qt(argc, argv);
    Costs costs;
    for (int run = 0; run < kRuns; ++run) {
        Measure(costs);
    }
    const Anchor anchor(kPlainItems);
    anchor.PrintHead("Construction, six queues");
    anchor.Print("opening it for the first time", costs.First, 20.0);
    anchor.Print("opening it again", costs.Again, 10.0);
    anchor.Print("one tick of all counters", costs.Ticks, 1.0);
    // Frames are no milliseconds and have no ratio to the anchor, so this line is printed by hand.
    // The width of 20 spans the ratio column and puts the limit under "at most".
    std::printf("%-44s%12.1f%20.1f\n", "frames a second at rest", Median(costs.Frames), 1.0);
}
