#include "benchmarks/hours/HurriedPlayer.h"

#include "core/enums/App.h"
#include "core/enums/PanelEnum.h"
#include "core/time/ApplicationEvent.h"
#include "shell/lifecycle/GameManager.h"
#include "shell/scenes/SceneManager.h"
#include "tests/orders/Orders.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/tests/Finger.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/panels/PanelConfig.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace zorna {

using namespace std::chrono_literals;

bool HurriedPlayer::IsInGame() const {
    return m_client.Client->Services().Get<SceneManager>().CurrentScene().Value() == Scene::GameScene;
}

void HurriedPlayer::Enter() {
    if (!IsInGame()) {
        m_client.AwaitScene(Scene::MainScene);
        m_client.SignIn();
        m_client.Play();
        m_client.AwaitGame();
    }
}

void HurriedPlayer::Wait(Milliseconds time) {
    m_client.Await("the time", [end = Clock::Current().UtcNow() + time] { return Clock::Current().UtcNow() >= end; });
}

void HurriedPlayer::PlayUntil(TimePoint end) {
    while (Clock::Current().UtcNow() < end) {
        Enter();
        const auto& screens = m_client.Get<PanelList>().Panels;
        m_client.Get<ModalFactory>().CloseAll();
        m_client.Get<IPanelControl>().GoTo(screens[Roll(static_cast<int>(screens.size()))].Type);
        Wait(5s + 1s * Roll(15));
        for (int taps = Roll(6); taps > 0 && IsInGame(); --taps) {
            TapSomething();
            Wait(1s + 1s * Roll(6));
        }
        if (IsInGame() && Roll(2) == 0) {
            GiveOrder();
        }
        if (Roll(40) == 0) {
            LookAway();
        }
        if (IsInGame() && !m_stays && Roll(300) == 0) {
            m_client.Get<GameManager>().SignOutOfGame();
            Wait(20s);
        }
    }
}

void HurriedPlayer::Rest(Milliseconds time) {
    Enter();
    m_client.Get<ModalFactory>().CloseAll();
    m_client.Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    Wait(time);
}

void HurriedPlayer::SeeAll() {
    Enter();
    m_client.Get<ModalFactory>().CloseAll();
    for (const PanelConfig& screen : m_client.Get<PanelList>().Panels) {
        m_client.Get<IPanelControl>().GoTo(screen.Type);
        Wait(2s);
    }
}

void HurriedPlayer::TapSomething() {
    QQuickWindow& window = m_client.Client->Window();
    const QRectF screen(QPointF(), QSizeF(window.size()));
    std::vector<QPointF> places;
    for (const Pressable* button : ShownBelow<Pressable>(*window.contentItem())) {
        const QPointF place = button->mapToScene(button->boundingRect().center());
        if (button->isEnabled() && screen.contains(place)) {
            places.push_back(place);
        }
    }
    if (!places.empty()) {
        Tap(window, places[Roll(static_cast<int>(places.size()))]);
    }
}

/// Mostly he builds and sends fleets.
void HurriedPlayer::GiveOrder() {
    const bool isUsual = Roll(3) > 0;
    std::vector<const Order*> possible;
    for (const Order& order : Orders()) {
        const std::string_view deed = order.Deed;
        const bool keepsBusy = deed.ends_with("/buildLists") || deed.ends_with("/fleets");
        if (isUsual ? keepsBusy : !order.Prepare && !order.Look) {
            possible.push_back(&order);
        }
    }
    possible[Roll(static_cast<int>(possible.size()))]
        ->Give(m_client.Get<Container>())
        .Subscribe([](const Told&) {})
        .AddTo(m_orders);
}

void HurriedPlayer::LookAway() {
    auto& device = m_client.Client->Services().Get<ApplicationEvent>();
    device.SetFocus(false);
    Wait(10s * Roll(60));
    device.SetFocus(true);
    Wait(5s);
}

}  // namespace zorna
