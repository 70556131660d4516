#include "tests/QuickFinger.h"

#include <QRegularExpression>
#include <QTest>
#include <algorithm>

#include "api/requests/RequestCollection.h"
#include "core/enums/PanelEnum.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "shell/scenes/SceneManager.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/tests/Finger.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/panels/BasePanel.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// Answers from this machine come within a few milliseconds.
constexpr int kQuiet = 15;
constexpr int kLongest = 20;

std::string ClassOf(const QObject& object) {
    const QString name = object.metaObject()->className();
    return name.section("_QML", 0, 0).section("::", -1).toStdString();
}

/// What it is, not which of many: rows of one kind are one.
std::string NameOf(const Pressable& button) {
    const QString key = button.property("textKey").toString();
    return ClassOf(button) + " " + (key.isEmpty() ? button.property("nameKey").toString() : key).toStdString();
}

/// Without the numbers in its path.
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

void QuickFinger::Try(PanelEnum screen, const Way& way) {
    m_known.clear();
    TryAll(screen, {}, way);
}

void QuickFinger::TryAll(PanelEnum screen, const Path& path, const Way& way) {
    if (!GoTo(screen, path)) {
        return;
    }
    for (const std::string& button : Buttons()) {
        // The frame's buttons are the same everywhere.
        if (m_known.insert(button).second) {
            TryOne(screen, path, button, way);
        }
    }
}

void QuickFinger::TryOne(PanelEnum screen, const Path& path, const std::string& name, const Way& way) {
    if (!GoTo(screen, path)) {
        return;
    }
    const Pressable* button = Find(name);
    if (button == nullptr) {
        return;
    }
    ++m_tapped;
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
    for (int tap = 1; tap < way.Taps; ++tap) {
        m_time.Advance(way.Gap);
        Tap(place);
        Settle();
    }
    m_client.Server.Release(disturbance);
    Settle();
    const auto now = Open();
    const auto more = TakeSent();
    const auto complain = [&](const std::string& what) {
        m_complaints.push_back(ToEnumMemberString(screen) + ", " + InWords(path) + ", " + name + ": " + what);
    };
    if (now != asked && now != before && way.Come == Answers::Fast) {
        complain("shows " + InWords(now) + " in place of " + InWords(asked));
    }
    if (!std::ranges::includes(sent, more)) {
        complain("sends " + InWords(more) + " after " + InWords(sent));
    }
    if (way.GoesInside && path.empty() && asked != before) {
        TryAll(screen, {name}, way);
    }
}

void QuickFinger::Enter() {
    m_client.AwaitScene(Scene::MainScene);
    m_client.SignIn();
    m_client.Play();
    m_client.AwaitGame();
    // From now on the game asks for nothing by itself.
    m_client.Client->Services().Get<SignalBus>().Fire(StopBackgroundTasks());
}

/// From the home world, with nothing open and no tap before.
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
    panels.ClearGoBackTargets();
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

std::vector<std::string> QuickFinger::Buttons() const {
    std::vector<std::string> names;
    for (const Pressable* button : ShownBelow<Pressable>(*m_client.Client->Window().contentItem())) {
        const std::string name = NameOf(*button);
        if (Find(name) != nullptr && std::ranges::find(names, name) == names.end()) {
            names.push_back(name);
        }
    }
    return names;
}

/// The first one whose middle can be seen.
const Pressable* QuickFinger::Find(const std::string& name) const {
    const QRectF screen(QPointF(), QSizeF(m_client.Client->Window().size()));
    for (const Pressable* button : ShownBelow<Pressable>(*m_client.Client->Window().contentItem())) {
        if (NameOf(*button) == name && button->isEnabled() &&
            screen.contains(button->mapToScene(button->boundingRect().center()))) {
            return button;
        }
    }
    return nullptr;
}

void QuickFinger::Tap(const QPointF& place) { zorna::Tap(m_client.Client->Window(), place); }

void QuickFinger::Settle() {
    // Lost answers are asked for again and again.
    std::size_t seen = 0;
    for (int wait = 0; wait < kLongest && (wait == 0 || seen != m_client.Server.Requests().size()); ++wait) {
        seen = m_client.Server.Requests().size();
        QTest::qWait(kQuiet);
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

/// What changes something.
std::set<std::string> QuickFinger::TakeSent() {
    std::set<std::string> kinds;
    for (const auto& request : m_client.Server.TakeRequests()) {
        if (request.Method != "GET") {
            kinds.insert(KindOf(request));
        }
    }
    return kinds;
}

}  // namespace zorna
