// Measures what each letter costs the client's main thread when a player searches two hundred achievements.
#include <QCoreApplication>
#include <QGuiApplication>
#include <QKeyEvent>
#include <QTemporaryDir>
#include <cstdio>

#include "benchmarks/Anchor.h"
#include "benchmarks/Measure.h"
#include "player/models/AchievementsModel.h"
#include "player/screens/achievements/AchievementsTab.h"
#include "tests/PracticeClient.h"
#include "ui/cells/people/IPeopleWindow.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace {

constexpr int kRuns = 5;
/// As many as the screen has.
constexpr int kPlainItems = 200;

/// The letters are typed one by one, and taken back.
std::vector<double> Type(QQuickWindow& window, const QString& text) {
    // Gets one cost for each key, typed or taken back: the ten characters of "rim walker" give
    // twenty.
    std::vector<double> costs;
    const auto press = [&](int key, const QString& letter) {
        const double before = ProcessorMilliseconds();
        QKeyEvent down(QEvent::KeyPress, key, Qt::NoModifier, letter);
        QKeyEvent up(QEvent::KeyRelease, key, Qt::NoModifier, letter);
        QCoreApplication::sendEvent(&window, &down);
        QCoreApplication::sendEvent(&window, &up);
        QCoreApplication::processEvents();
        // Renders a frame before it returns, so the measure includes the drawing and does not end
        // with an update that is merely scheduled.
        window.grabWindow();
        costs.push_back(ProcessorMilliseconds() - before);
    };
    for (const QChar letter : text) {
        // A text field inserts the text of the event, so the key code can stay 0.
        press(0, letter);
    }
    // One backspace for each letter leaves the field as it was before.
    for (qsizetype i = 0; i < text.size(); ++i) {
        press(Qt::Key_Backspace, {});
    }
    return costs;
}

// Runs one client from start to end and returns what each key cost. The number of achievements
// goes out through the parameter, for the title of the table.
std::vector<double> Measure(std::size_t& achievements) {
    // Declared before the client, so that the folder is removed only after the client is gone.
    const QTemporaryDir device;
    zorna::PracticeClient client(device.path().toStdString());
    client.Open();
    client.EnterGame();
    client.StopRefreshing();

    QQuickWindow& window = client.Client->Window();
    zorna::IPeopleWindow::Current().ShowOwnAchievements();
    const auto& progresses = client.Get<zorna::AchievementsModel>().Progresses;
    // The value has to be there before it is dereferenced below. The tab is awaited on its own,
    // since at(0) needs at least one.
    client.Await("the achievements", [&] { return progresses->has_value(); });
    achievements = progresses.Value()->size();
    client.Await(
        "the search", [&] { return !zorna::ShownBelow<zorna::AchievementsTab>(*window.contentItem()).empty(); });
    zorna::ShownBelow<zorna::AchievementsTab>(*window.contentItem()).at(0)->ShowSearch();
    // Lets the event loop run for half a second, so that what ShowSearch sets off is not charged
    // to the first letter.
    Wait(std::chrono::milliseconds(500));
    auto costs = Type(window, "rim walker");
    client.Client.reset();
    return costs;
}

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationVersion("1.2.3");
    const QGuiApplication qt(argc, argv);
    std::size_t achievements = 0;
    std::vector<double> medians;
    std::vector<double> longest;
    for (int run = 0; run < kRuns; ++run) {
        const auto costs = Measure(achievements);
        medians.push_back(Median(costs));
        // Within a run the median stands for the usual letter and the maximum for the worst. Print
        // takes the median again over the five runs, so one slow run decides neither figure.
        longest.push_back(*std::ranges::max_element(costs));
    }
    const Anchor anchor(kPlainItems);
    anchor.PrintHead(("Search of " + std::to_string(achievements) + " achievements").c_str());
    anchor.Print("a letter", medians, 4.0);
    anchor.Print("the one that costs most", longest, 8.0);
}
