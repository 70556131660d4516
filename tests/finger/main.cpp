// Taps every button of the game two and three times, with fast, slow and lost answers; tools/quick-finger calls it.
#include <QGuiApplication>
#include <QTemporaryDir>
#include <cstdio>

#include "core/enums/PanelEnum.h"
#include "shell/platform/QtClock.h"
#include "tests/HeldClock.h"
#include "tests/QuickFinger.h"
#include "ui/navigation/panels/PanelConfig.h"

namespace {

using namespace std::chrono_literals;
using Answers = zorna::QuickFinger::Answers;

/// Plays in this way, beginning with a new game. Without any names, all screens are meant.
std::size_t Play(const zorna::QuickFinger::Way& way, const QStringList& screens) {
    const QTemporaryDir device;
    zorna::PracticeClient client(device.path().toStdString());
    client.Open();
    zorna::ManualClock time(std::chrono::floor<std::chrono::seconds>(std::chrono::system_clock::now()));
    const zorna::StillClock still(client.Client->Services().Get<zorna::QtClock>(), time);
    client.Server.StopClock();
    zorna::QuickFinger finger(client, time);
    finger.Enter();
    // A button may lead out of the game.
    const auto panels = client.Get<zorna::PanelList>().Panels;
    std::size_t told = 0;
    for (const zorna::PanelConfig& panel : panels) {
        if (screens.isEmpty() || screens.contains(QString::fromStdString(ToEnumMemberString(panel.Type)))) {
            finger.Try(panel.Type, way);
        }
        // Complaints are written at once, so that whoever watches sees what is wrong.
        for (const auto complaints = finger.Complaints(); told < complaints.size(); ++told) {
            std::printf("%s\n", complaints[told].c_str());
            std::fflush(stdout);
        }
    }
    std::printf("%zu buttons, %zu complaints\n", finger.Tapped(), finger.Complaints().size());
    std::fflush(stdout);
    return finger.Complaints().size();
}

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationVersion("1.2.3");
    const QGuiApplication qt(argc, argv);
    QStringList screens = QGuiApplication::arguments().mid(1);
    QStringList only;
    for (const char* name : {"fast", "slow", "lost"}) {
        if (screens.removeAll(name) > 0) {
            only.append(name);
        }
    }
    std::size_t complaints = 0;
    for (const auto& [answers, name] :
        {std::pair(Answers::Fast, "fast"), {Answers::Slow, "slow"}, {Answers::Lost, "lost"}}) {
        if (!only.isEmpty() && !only.contains(name)) {
            continue;
        }
        for (const auto& [taps, gap] : {std::pair(2, 80ms), {3, 150ms}, {3, 300ms}}) {
            std::printf("\n%d taps, %d ms apart, %s answers\n", taps, static_cast<int>(gap.count()), name);
            complaints += Play({answers, taps, gap, 4}, screens);
        }
    }
    return complaints == 0 ? 0 : 1;
}
