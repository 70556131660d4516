#include "tests/ClientTest.h"

#include <QQmlEngine>
#include <QTest>
#include <algorithm>

#include "api/requests/RequestCollection.h"
#include "core/enums/App.h"
#include "core/enums/BuildLists.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/ApplicationEvent.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "practice/RunLoop.h"
#include "shell/platform/QtClock.h"
#include "tests/Film.h"
#include "tests/HeldClock.h"
#include "tests/StrictLog.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

struct LaterClock final : Clock {
    LaterClock(Clock& clock, Milliseconds by)
        : Real(clock)
        , By(by) {}
    TimePoint UtcNow() const override { return Real.UtcNow() + By; }
    Subscription After(Milliseconds delay, std::function<void()> action) override {
        return Real.After(delay, std::move(action));
    }
    Clock& Real;
    Milliseconds By;
};

QString Shown(const Localizable& text) {
    return QString::fromStdString(ILocalizationProvider::Current().Localize(text));
}

}  // namespace

void ClientTest::TearDown() {
    if (HasFailure() && Client) {
        ADD_FAILURE() << "in sight: " << testing::PrintToString(Screen::TextsInSight(Client->Window()));
    }
    if (Client) {
        Film::TakeLast(Client->Window());
    }
    Close();
    StrictLog::Expect(nullptr);
}

void ClientTest::Start() {
    Open();
    AwaitScene(Scene::MainScene);
    AwaitText({"WelcomePanel.Headline"});
}

void ClientTest::OpenWithHeldClock() {
    Close();
    m_clock.reset();
    Open();
    m_clock = std::make_unique<HeldClock>(Client->Services().Get<QtClock>(), Time);
}

void ClientTest::OpenInStillTime() {
    OpenWithHeldClock();
    m_clock = std::make_unique<StillClock>(Client->Services().Get<QtClock>(), Time);
    Server.StopClock();
}

void ClientTest::StandStill() {
    Screen::StandStill(*qmlEngine(Client->Window().contentItem()->childItems().constLast()));
}

void ClientTest::AwaitAnswers() {
    // Pictures have to arrive, too: time that passes while one is on its way makes its server seem silent.
    Await("the last answers", [this] { return Get<RequestCollection>().Count() == 0 && !IsAsking(); });
}

void ClientTest::AwaitText(const Localizable& text) {
    Await("the text " + text.Key, [&] { return Sees(text); });
}

bool ClientTest::Sees(const Localizable& text) { return Screen::IsInSight(Client->Window(), Shown(text)); }

void ClientTest::Press(const Localizable& text) { Click(Shown(text)); }

void ClientTest::AwaitWord(const std::string& text) {
    Await(text, [&] { return Screen::IsInSight(Client->Window(), QString::fromStdString(text)); });
}

void ClientTest::Tap(const std::string& text) {
    AwaitWord(text);
    Screen::AwaitFrame(Client->Window());
    Click(QString::fromStdString(text));
}

void ClientTest::Click(const QString& text) {
    QQuickWindow& window = Client->Window();
    Film::Take(window, [&] { return Screen::Find(window, text); });
    Screen::Click(window, text);
}

void ClientTest::TapNamed(const std::string& key, Among several) {
    const QString name = Shown({key});
    const auto find = [&] {
        const Pressable* found = nullptr;
        for (const Pressable* button : ShownBelow<Pressable>(*Client->Window().contentItem())) {
            const bool isFitting = button->property("name") == name && (found == nullptr || several == Among::Last);
            found = isFitting ? button : found;
        }
        return found;
    };
    Await("the button " + key, [&] { return find() != nullptr; });
    Screen::AwaitFrame(Client->Window());
    const auto place = [&] {
        const Pressable* button = find();
        return button == nullptr ? QPoint() : button->mapToScene(button->boundingRect().center()).toPoint();
    };
    TapAt(place);
}

void ClientTest::TapAt(const std::function<QPoint()>& place) {
    Film::Take(Client->Window(), place);
    QTest::mouseClick(&Client->Window(), Qt::LeftButton, {}, place());
}

void ClientTest::TypeHere(const QString& text) {
    QTest::keyClick(&Client->Window(), Qt::Key_A, Qt::ControlModifier);
    Screen::Type(Client->Window(), text);
}

std::int64_t ClientTest::TimeOfResearch(std::int64_t technology) {
    auto& technologies = Get<TechnologyModel>();
    technologies.SetSelectedTechnology(BuildPage::Research, technologies.GetStaticTechnology(technology));
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Research);
    const auto& shown = technologies.SelectedPlanetaryTechnology;
    Await("its time",
        [&] { return shown.Value() && shown.Value()->TechnologyId() == technology && shown.Value()->Upgrade; });
    return shown.Value()->Upgrade->Duration;
}

std::vector<std::string> ClientTest::Sent() {
    std::vector<std::string> lines;
    for (const auto& request : Server.TakeRequests()) {
        lines.push_back(request.Method + " " + request.Path);
    }
    return lines;
}

void ClientTest::AwaitRequest(const std::string& ending) {
    const auto isMeant = [&](const practice::HttpRequest& request) {
        return (request.Method + " " + request.Path).ends_with(ending);
    };
    const auto end = std::chrono::steady_clock::now() + kPatience;
    for (auto seen = Server.Requests(); std::ranges::none_of(seen, isMeant); seen = Server.Requests()) {
        const auto left = std::chrono::ceil<Milliseconds>(end - std::chrono::steady_clock::now());
        if (left <= 0s || !practice::RunLoopDuring([&] { return Server.WaitForRequests(seen.size() + 1, left); })) {
            throw std::runtime_error("waited in vain for the request " + ending);
        }
    }
}

void ClientTest::LookAwayDuring(const std::string& path, const std::function<void()>& action) {
    Server.ForgetRequests();
    const int held = Server.Disturb({.Path = path, .Hold = true});
    action();
    AwaitRequest(path.substr(path.rfind('}') + 1));
    auto& device = Client->Services().Get<ApplicationEvent>();
    device.SetFocus(false);
    Server.Release(held);
    device.SetFocus(true);
}

void ClientTest::LetPass(Milliseconds time) {
    m_clock = std::make_unique<LaterClock>(Client->Services().Get<QtClock>(), time);
}

void ClientTest::PassTime(std::chrono::seconds time) {
    m_passed += time;
    Server.SetClockOffset(m_passed);
    Time.Advance(time);
}

}  // namespace zorna
