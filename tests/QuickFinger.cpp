#include "tests/QuickFinger.h"

#include <fmt/format.h>

#include <QPointer>
#include <QQmlEngine>
#include <QRegularExpression>
#include <QTest>
#include <algorithm>

#include "api/requests/RequestCollection.h"
#include "core/enums/App.h"
#include "core/enums/PanelEnum.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "practice/tests/TimeLapse.h"
#include "shell/scenes/SceneManager.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/kit/tests/Finger.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/panels/BasePanel.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// How long the finger looks for answers, in milliseconds. From this machine they come within a few; only when
/// something seems wrong it looks longer.
constexpr int kLooks[] = {15, 100, 500};
constexpr int kLongest = 20;
constexpr int kMostOfAKind = 3;

std::string ClassOf(const QObject& object) {
    const QString name = object.metaObject()->className();
    return name.section("_QML", 0, 0).section("::", -1).toStdString();
}

/// The name of a button and of its screen. The frame's buttons are the same on all screens.
std::string NameOf(const Pressable& button) {
    const QString key = button.property("textKey").toString();
    const auto* panel = TransformExtensions::GetComponentInRealParent<BasePanel>(button);
    return (panel != nullptr ? ClassOf(*panel) + " " : "") + ClassOf(button) + " " +
           (key.isEmpty() ? button.property("nameKey").toString() : key).toStdString();
}

/// Whether a request only asks for something.
bool IsRead(const practice::HttpRequest& request) {
    static const QRegularExpression kAsks(R"(checkTarget |^galaxy/\d+/system/\d+ |scrapMerchant \{"bargain":false)");
    return request.Method == "GET" || kAsks.match(QString::fromStdString(request.Path + " " + request.Body)).hasMatch();
}

/// The request without the numbers in its path.
std::string KindOf(const practice::HttpRequest& request) {
    static const QRegularExpression kNumber("\\d+");
    return request.Method + " " +
           QString::fromStdString(request.Path).section('?', 0, 0).replace(kNumber, "#").toStdString();
}

template <class Range>
std::string InWords(const Range& texts) {
    std::string all;
    for (const std::string& text : texts) {
        all += (all.empty() ? "" : ", ") + text;
    }
    return all.empty() ? "nothing" : all;
}

}  // namespace

void QuickFinger::Try(PanelEnum screen, const Way& way) { TryAll(screen, {}, way); }

void QuickFinger::TryAll(PanelEnum screen, const Path& path, const Way& way) {
    // Waits longer here, as everything that is still to come may bring buttons.
    m_patience = kLooks[1];
    const bool isThere = GoTo(screen, path);
    m_patience = kLooks[0];
    if (!isThere) {
        return;
    }
    for (const auto& [button, item] : Buttons()) {
        if (!m_known.insert(button).second) {
            continue;
        }
        ++m_tapped;
        std::string complaint;
        for (const int patience : kLooks) {
            m_patience = patience;
            complaint = TryOne(screen, path, button, way);
            if (complaint.empty()) {
                break;
            }
        }
        // What a single tap brings as well is no fault: an order may first ask where it goes, and is sent only after
        // the answer.
        const Way once{way.Come, 1, way.Gap, way.Depth};
        if (!complaint.empty() && TryOne(screen, path, button, once) != complaint) {
            m_complaints.push_back(
                fmt::format("{}, {}, {}: {}", ToEnumMemberString(screen), InWords(path), button, complaint));
        }
        m_patience = kLooks[0];
        if (path.size() < way.Depth && m_hasOpened) {
            Path inside = path;
            inside.push_back(button);
            TryAll(screen, inside, way);
        }
    }
}

std::string QuickFinger::TryOne(PanelEnum screen, const Path& path, const std::string& name, const Way& way) {
    m_hasOpened = false;
    const QPointer<const Pressable> button = GoTo(screen, path) ? Find(name) : nullptr;
    if (button == nullptr) {
        return {};
    }
    const QPointF place = button->mapToScene(button->boundingRect().center());
    const auto before = Open();
    TakeSent();
    int disturbance = 0;
    if (way.Come != Answers::Fast) {
        disturbance = m_client.Server.Disturb(
            {.Times = 1000, .Hold = way.Come == Answers::Slow, .Cut = way.Come == Answers::Lost});
    }
    Tap(place);
    Settle();
    const auto asked = Open();
    const auto sent = TakeSent();
    // A tap on a button that is still there means that the player wants it once more.
    const bool isThere =
        button != nullptr && button->isVisible() && button->mapToScene(button->boundingRect().center()) == place;
    for (int tap = 1; tap < way.Taps; ++tap) {
        m_time.Advance(way.Gap);
        Tap(place);
        Settle();
    }
    m_client.Server.Release(disturbance);
    Settle();
    const auto now = Open();
    const auto more = TakeSent();
    m_hasOpened = asked != before;
    if (now != asked && now != before && !isThere && way.Come == Answers::Fast) {
        return "shows " + InWords(now) + " in place of " + InWords(asked);
    }
    if (!std::ranges::includes(sent.Kinds, more.Kinds)) {
        return "sends " + InWords(more.Kinds) + " after " + InWords(sent.Kinds);
    }
    std::vector<std::string> again;
    std::ranges::set_intersection(sent.Orders, more.Orders, std::back_inserter(again));
    if (!again.empty()) {
        return "sends once more " + InWords(again);
    }
    return {};
}

void QuickFinger::Enter() {
    // Requests that were lost are asked again after a pause.
    const practice::TimeLapse pauses(m_time, m_client.Server, [this] { return m_client.IsAsking(); });
    m_client.AwaitScene(Scene::MainScene);
    m_client.SignIn();
    m_client.Play();
    m_client.AwaitGame();
    Screen::StandStill(*qmlEngine(m_client.Client->Window().contentItem()->childItems().constLast()));
    m_client.Client->Services().Get<TapRule>().SetTimeToSee(TapRule::TimeToSee);
    // From now on the game asks for nothing by itself.
    m_client.Client->Services().Get<SignalBus>().Fire(StopBackgroundTasks());
}

/// Opens a screen from the home world, with nothing else open and no tap before.
bool QuickFinger::GoTo(PanelEnum screen, const Path& path) {
    if (m_client.Client->Services().Get<SceneManager>().CurrentScene().Value() != Scene::GameScene) {
        Enter();
    }
    m_client.Get<ModalFactory>().CloseAll();
    auto& panels = m_client.Get<IPanelControl>();
    if (!panels.CurrentSubPanelType()->Contains(screen) || path.empty()) {
        panels.GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        panels.GoTo(screen);
    }
    for (auto* element : ShownBelow<IBackTargetOverrideable>(*m_client.Client->Window().contentItem())) {
        if (!element->CanNavigateBack() && element->TakesBackStep()) {
            element->OnNavigateBack();
        }
    }
    Settle();
    m_time.Advance(1s);
    for (const std::string& step : path) {
        const Pressable* button = Find(step);
        if (button == nullptr) {
            return false;
        }
        Tap(button->mapToScene(button->boundingRect().center()));
        Settle();
        m_time.Advance(1s);
    }
    return true;
}

/// The buttons whose middle can be seen, by their names. Of a kind without names, the first few have numbers.
std::map<std::string, const Pressable*> QuickFinger::Buttons() const {
    const QRectF screen(QPointF(), QSizeF(m_client.Client->Window().size()));
    std::map<std::string, const Pressable*> buttons;
    for (const Pressable* button : ShownBelow<Pressable>(*m_client.Client->Window().contentItem())) {
        if (!button->isEnabled() || !screen.contains(button->mapToScene(button->boundingRect().center()))) {
            continue;
        }
        const std::string name = NameOf(*button);
        int number = 0;
        while (!buttons.try_emplace(name + (number == 0 ? "" : " " + std::to_string(number)), button).second &&
               number < kMostOfAKind) {
            ++number;
        }
    }
    return buttons;
}

const Pressable* QuickFinger::Find(const std::string& name) const {
    const auto buttons = Buttons();
    const auto found = buttons.find(name);
    return found == buttons.end() ? nullptr : found->second;
}

void QuickFinger::Tap(const QPointF& place) { zorna::Tap(m_client.Client->Window(), place); }

void QuickFinger::Settle() {
    // Waits until nothing happens any more. Lost answers are asked for again and again, and the lobby takes a while to
    // come.
    const auto& scenes = m_client.Client->Services().Get<SceneManager>();
    std::size_t seen = 0;
    for (int wait = 0;
        scenes.IsSceneLoading() ||
        (wait < kLongest && (wait == 0 || m_client.Server.IsWorking() || seen != m_client.Server.Requests().size()));
        ++wait) {
        seen = m_client.Server.Requests().size();
        QTest::qWait(m_patience);
    }
}

std::vector<std::string> QuickFinger::Open() const {
    std::vector<std::string> open;
    const QQuickItem& all = *m_client.Client->Window().contentItem();
    for (const auto* panel : ShownBelow<BasePanel>(all)) {
        open.push_back(ClassOf(*panel));
    }
    for (auto* element : ShownBelow<IBackTargetOverrideable>(all)) {
        if (!element->CanNavigateBack()) {
            open.push_back(ClassOf(dynamic_cast<QObject&>(*element)));
        }
    }
    for (const auto* modal : ShownBelow<ModalWindow>(all)) {
        open.push_back(ClassOf(*modal));
    }
    return open;
}

QuickFinger::Writes QuickFinger::TakeSent() {
    Writes writes;
    for (const auto& request : m_client.Server.TakeRequests()) {
        if (!IsRead(request)) {
            writes.Kinds.insert(KindOf(request));
            writes.Orders.insert(request.Method + " " + request.Path + " " + request.Body);
        }
    }
    return writes;
}

}  // namespace zorna
