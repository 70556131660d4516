#include "tests/ClientTest.h"

#include "core/localization/ILocalizationProvider.h"
#include "shell/platform/QtClock.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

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
    Client.reset();
}

void ClientTest::Start() {
    Open();
    AwaitScene(Scene::MainScene);
    AwaitText({"WelcomePanel.Headline"});
}

void ClientTest::AwaitText(const Localizable& text) {
    Await("the text " + text.Key, [&] { return Sees(text); });
}

bool ClientTest::Sees(const Localizable& text) { return Screen::IsInSight(Client->Window(), Shown(text)); }

void ClientTest::Press(const Localizable& text) { Screen::Click(Client->Window(), Shown(text)); }

std::vector<std::string> ClientTest::Sent() {
    std::vector<std::string> lines;
    for (const auto& request : Server.Requests()) {
        lines.push_back(request.Method + " " + request.Path);
    }
    Server.ForgetRequests();
    return lines;
}

void ClientTest::LetPass(Milliseconds time) {
    m_later = std::make_unique<LaterClock>(Client->Services().Get<QtClock>(), time);
}

}  // namespace zorna
