#include "app/background/GameSceneBackgroundTaskScheduler.h"

#include "account/controllers/GameController.h"
#include "account/models/SettingsModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/Technologies.h"
#include "core/images/IImageController.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/streams/Combine.h"
#include "core/tasks/TaskExtensions.h"
#include "events/controllers/EventsController.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/models/FleetModel.h"
#include "introduction/controllers/TutorialController.h"
#include "messages/controllers/MessageController.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/ResourceManager.h"
#include "player/controllers/PlayerController.h"
#include "shell/connectivity/INetworkProvider.h"
#include "shop/controllers/StoreController.h"
#include "shop/models/OfficersModel.h"
#include "social/controllers/ConversationController.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

struct BackgroundTask {
    Milliseconds Delay;
    Milliseconds Period;
    std::function<void()> Run;
};

}  // namespace

GameSceneBackgroundTaskScheduler::GameSceneBackgroundTaskScheduler(Services& services)
    : m_with(services) {
    SignalBus& bus = m_with.Signals;
    bus.Subscribe<StartBackgroundTasks>([this](const auto&) { Start(); }).AddTo(m_lifetime);
    bus.Subscribe<StopBackgroundTasks>([this](const auto&) { Stop(); }).AddTo(m_lifetime);
    bus.Subscribe<StaticDataLoaded>([this](const auto&) { FollowConnection(); }).AddTo(m_lifetime);
    bus.Subscribe<StaticDataDiscarded>([this](const auto&) { m_connection.Clear(); }).AddTo(m_lifetime);
    m_with.StaticData.Items.Subscribe([this](const auto& items) { FetchItemPictures(items); }).AddTo(m_lifetime);
}

void GameSceneBackgroundTaskScheduler::Start() {
    Stop();
    m_isRunning = true;
    const auto whileConnected = [this](auto refresh) {
        return [this, refresh] {
            if (m_with.Network.IsConnected()) {
                refresh();
            } else {
                m_isAnyWaiting = true;
            }
        };
    };
    // The start of the game has just counted the new messages. After a pause the counts are old.
    const Milliseconds untilNews = std::exchange(m_hasBegun, true) ? 0s : 30s;
    // Whatever refreshes by itself. What the record of the player or of the planet speaks for needs no line here: when
    // it says something new, `Witness` reads the rest.
    const BackgroundTask tasks[] = {
        {1min, 1min, whileConnected([this] {
             m_with.Planets.RefreshPlanetAndTechnologyData();
             m_with.Planets.UpdateBuildList();
         })},
        {30s, 30s, whileConnected([this] { m_with.Fleets.UpdateFleetOperations(); })},
        {untilNews, 30s, whileConnected([this] { m_with.Messages.UpdateMessageCategories(); })},
        {untilNews, 30s, whileConnected([this] { m_with.Conversations.UpdateDirectConversationStats(); })},
        {0s, 30s, whileConnected([this] {
             if (m_with.Settings.IsTutorialSupported().Value()) {
                 m_with.Tutorial.UpdateChapters();
             }
         })},
        {0s, 5min, whileConnected([this] { m_with.Store.UpdatePurchasables(); })},
        {0s, 2min, whileConnected([this] { m_with.Events.UpdateEvents(); })},
        {5min, 5min, whileConnected([this] { FireAndForget(m_with.Game.UpdateGameVersionAsync({})); })},
        {5s, 5s, [this] { m_with.Resources.ProcessResources(); }},
    };
    for (const auto& [delay, period, run] : tasks) {
        Timer(delay, period).Subscribe([run](std::int64_t) { run(); }).AddTo(m_tasks);
    }
    m_with.Signals
        .Subscribe<NewPlanetColonizedSignal>([this](const auto&) { m_with.Planets.RefreshPlanetAndTechnologyData(); })
        .AddTo(m_tasks);
    // The settings decide what the records say: on vacation nothing grows, and the player's record has the number of
    // probes that a tap sends.
    m_with.Choices.Settings.WithPrevious()
        .Filter([](const auto& change) { return IsSuccess(change.first) && IsSuccess(change.second); })
        .Subscribe([this](const auto&) { m_with.Planets.RefreshPlanetAndTechnologyData(); })
        .AddTo(m_tasks);
    // An officer who leaves takes along what he added to the mines, the queues and the fleets.
    m_with.Officers.OnDuty()
        .WithPrevious()
        .Filter([](const auto& change) { return change.first.size() > change.second.size(); })
        .Subscribe([this](const auto&) { m_with.Planets.RefreshPlanetAndTechnologyData(); })
        .AddTo(m_tasks);
    // A fleet that comes home brings its ships and its load. Several that land soon after each other cost one look.
    const auto look = whileConnected([this] { m_with.Planets.UpdateTechnologies(BuildTypes::Ship); });
    m_with.Flights.Grouped()
        .WithPrevious()
        .Filter([](const auto& change) { return change.first.size() > change.second.size(); })
        .Subscribe([this, look](const auto&) {
            if (m_lookAfterLanding.IsDisposed()) {
                m_lookAfterLanding = Clock::Current().After(2s, look);
            }
        })
        .AddTo(m_tasks);
    FetchItemPictures(m_with.StaticData.Items.Value());
}

void GameSceneBackgroundTaskScheduler::Stop() {
    m_tasks.Clear();
    m_lookAfterLanding.Dispose();
    m_isRunning = false;
    m_isAnyWaiting = false;
}

void GameSceneBackgroundTaskScheduler::FollowConnection() {
    m_connection.Clear();
    m_with.Signals
        .Subscribe<ConnectivityChanged>([this](const ConnectivityChanged& change) {
            if (!change.Connected) {
                return;
            }
            m_with.Players.UpdatePlayer();
            m_with.Planets.RefreshPlanetData();
            if (m_isAnyWaiting) {
                Start();
            }
        })
        .AddTo(m_connection);
}

void GameSceneBackgroundTaskScheduler::FetchItemPictures(const SharedRecords<Static::Item>& items) {
    if (!m_isRunning) {
        return;
    }
    std::vector<RemoteImageData> pictures;
    for (const auto& item : items) {
        if (!item->IsAnimated()) {
            pictures.push_back(item->ImageData());
        }
    }
    m_with.Images.BringToDevice(std::move(pictures)).AddTo(m_tasks);
}

}  // namespace zorna
