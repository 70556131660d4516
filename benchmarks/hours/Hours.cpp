// Plays for hours, sixty times as fast as they pass: hours [HOURS [SEED]]. Each half hour it tells what the client
// holds, what it has asked for, and which of its counters differ from the server's.
#include <fmt/format.h>
#include <malloc.h>
#include <cmath>

#include <QGuiApplication>
#include <QQmlEngine>
#include <QQuickItem>
#include <QTemporaryDir>
#include <QTimer>
#include <algorithm>
#include <fstream>
#include <iostream>

#include "benchmarks/hours/Counters.h"
#include "benchmarks/hours/FarServer.h"
#include "benchmarks/hours/HurriedPlayer.h"
#include "benchmarks/hours/Leftovers.h"
#include "benchmarks/hours/LiveObjects.h"
#include "core/time/ManualClock.h"
#include "tests/PracticeClient.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr int kSpeed = 60;
constexpr auto kTick = 20ms;

/// Client and server live through the same time.
class FastTime {
public:
    explicit FastTime(FarServer& server)
        : m_server(server) {
        m_ticks.setTimerType(Qt::PreciseTimer);
        m_ticks.callOnTimeout([this] {
            m_passed += kSpeed * kTick;
            m_server.SetTime(std::chrono::floor<std::chrono::seconds>(m_passed));
            m_clock.Advance(kSpeed * kTick);
        });
        m_ticks.start(kTick);
    }

private:
    FarServer& m_server;
    ManualClock m_clock{std::chrono::floor<std::chrono::seconds>(std::chrono::system_clock::now())};
    Milliseconds m_passed{};
    QTimer m_ticks;
};

/// What the client holds while its player only looks at his planet.
struct Holdings {
    double Resident = 0;
    double Heap = 0;
    int Objects = 0;
    int Handles = 0;
    int Threads = 0;
};

int CountIn(const char* folder) {
    return static_cast<int>(std::distance(std::filesystem::directory_iterator(folder), {}));
}

Holdings Look(PracticeClient& client) {
    qmlEngine(client.Client->Window().contentItem()->childItems().constLast())->collectGarbage();
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    constexpr double kMegabyte = 1024.0 * 1024;
    std::ifstream sizes("/proc/self/statm");
    double all = 0;
    double resident = 0;
    sizes >> all >> resident;
    const auto heap = mallinfo2();
    int objects = 0;
    for (const auto& [type, count] : LiveObjects::ByType()) {
        objects += count;
    }
    return {resident * 4096 / kMegabyte, static_cast<double>(heap.uordblks + heap.hblkhd) / kMegabyte, objects,
        CountIn("/proc/self/fd"), CountIn("/proc/self/task")};
}

/// What still differs after a while differs for good.
std::map<std::string, std::string> FindLastingDifferences(PracticeClient& client, HurriedPlayer& player) {
    player.Rest(45s);
    auto differences = FindDifferences(client);
    for (int looks = 0; looks < 3 && !differences.empty(); ++looks) {
        player.Rest(45s);
        const auto now = FindDifferences(client);
        std::erase_if(differences, [&](const auto& difference) { return !now.contains(difference.first); });
    }
    return differences;
}

using Requests = std::map<std::string, FarServer::Requests>;

void Add(Requests& all, const Requests& more) {
    for (const auto& [kind, counted] : more) {
        all[kind].All += counted.All;
        all[kind].MostInAMinute = std::max(all[kind].MostInAMinute, counted.MostInAMinute);
    }
}

/// The types of which there are more than before, with the most new ones first.
void PrintGrowth(const std::map<std::string, int>& before, const std::map<std::string, int>& now) {
    std::vector<std::pair<int, std::string>> grown;
    for (const auto& [type, count] : now) {
        const int more = count - (before.contains(type) ? before.at(type) : 0);
        if (more > 0) {
            grown.emplace_back(more, type);
        }
    }
    std::ranges::sort(grown, std::greater());
    constexpr std::size_t kMost = 10;
    for (std::size_t i = 0; i < std::min(kMost, grown.size()); ++i) {
        std::cout << fmt::format("{:>+8} {}\n", grown[i].first, grown[i].second);
    }
}

/// The most that there was of each.
Holdings Most(const Holdings& one, const Holdings& other) {
    return {std::max(one.Resident, other.Resident), std::max(one.Heap, other.Heap),
        std::max(one.Objects, other.Objects), std::max(one.Handles, other.Handles),
        std::max(one.Threads, other.Threads)};
}

/// What the player happens to have opened makes up to a tenth.
bool HasGrown(const Holdings& before, const Holdings& since) {
    constexpr double kGrowth = 1.1;
    constexpr int kMoreHandles = 4;
    return since.Resident > kGrowth * before.Resident || since.Heap > kGrowth * before.Heap ||
           since.Objects > kGrowth * before.Objects || since.Handles > before.Handles + kMoreHandles ||
           since.Threads > before.Threads + kMoreHandles;
}

constexpr auto kBetweenComparisons = 10min;
constexpr int kComparisonsInALine = 3;
/// So many equal requests in a minute.
constexpr int kStorm = 20;
/// Of the newest lines, much is still shown.
constexpr int kLinesToSettle = 2;
constexpr int kLinesToTellLeaks = 5;
/// In megabytes each half hour. Without a leak it is mostly below one, and up to three when screens happen to be
/// renewed in turns. When it is more, heaptrack tells who has taken it.
constexpr double kLeak = 4;

/// Whether all went well.
bool Play(PracticeClient& client, FarServer& server, double hours, std::uint32_t seed) {
    const auto frames = std::make_shared<int>(0);
    QObject::connect(&client.Client->Window(), &QQuickWindow::frameSwapped, qApp, [frames] { ++*frames; });
    HurriedPlayer player(client, seed);
    std::cout << fmt::format("seed {}\n{:>5}{:>9}{:>7}{:>9}{:>9}{:>9}{:>8}{:>10}  {}\n", seed, "hours", "resident",
        "heap", "objects", "handles", "threads", "frames", "requests", "most of a kind in a minute");
    Requests all;
    std::map<std::string, int> objects;
    // By half the time every dialog has been made, and what is kept for later is full.
    Holdings before;
    Holdings since;
    bool isRight = true;
    const TimePoint start = Clock::Current().UtcNow();
    const int lines =
        std::max(1, static_cast<int>(std::lround(hours * 60min / kBetweenComparisons / kComparisonsInALine)));
    for (int line = 1; line <= lines; ++line) {
        Requests requests;
        std::map<std::string, std::string> differences;
        for (int part = kComparisonsInALine; part > 0; --part) {
            player.PlayUntil(start + (line * kComparisonsInALine - part + 1) * kBetweenComparisons);
            Add(requests, server.TakeRequests());
            differences.merge(FindLastingDifferences(client, player));
            server.TakeRequests();
        }
        player.SeeAll();
        player.Rest(30s);
        server.TakeRequests();
        const Holdings now = Look(client);
        int sent = 0;
        std::pair<int, std::string> most;
        for (const auto& [kind, counted] : requests) {
            sent += counted.All;
            most = std::max(most, {counted.MostInAMinute, kind});
        }
        std::cout << fmt::format("{:>5.1f}{:>9.1f}{:>7.1f}{:>9}{:>9}{:>9}{:>8}{:>10}  {} {}\n", 0.5 * line,
            now.Resident, now.Heap, now.Objects, now.Handles, now.Threads, std::exchange(*frames, 0), sent, most.first,
            most.second);
        for (const auto& [counter, difference] : differences) {
            std::cout << "      differs: " << difference << "\n";
        }
        std::cout << std::flush;
        Add(all, requests);
        isRight = isRight && differences.empty() && most.first <= kStorm;
        Leftovers::BeginPeriod();
        if (4 * line >= lines) {
            // What leaks while he is in the game would go with it.
            player.Stay();
        }
        if (2 * line <= lines) {
            before = Most(before, now);
            objects = LiveObjects::ByType();
        } else {
            since = Most(since, now);
        }
    }
    std::cout << "\nrequests, and the most in a minute:\n";
    for (const auto& [kind, counted] : all) {
        std::cout << fmt::format("{:>8}{:>6}  {}\n", counted.All, counted.MostInAMinute, kind);
    }
    std::cout << "\nmore objects than after half the time:\n";
    PrintGrowth(objects, LiveObjects::ByType());
    if (const int settled = lines - kLinesToSettle; settled - lines / 2 >= kLinesToTellLeaks) {
        const double leaked = Leftovers::LeftByEach(lines / 2, settled);
        std::cout << fmt::format("\nheld for good, by each half hour alike: {:.2f} MB, at most {}\n", leaked, kLeak);
        isRight = isRight && leaked <= kLeak;
    }
    return isRight && (lines == 1 || !HasGrown(before, since));
}

int Main(double hours, std::uint32_t seed) {
    const QTemporaryDir device;
    const std::filesystem::path folder = device.path().toStdString();
    FarServer server(folder / "server");
    int count = 1;
    std::string name = "zorna";
    char* arguments[] = {name.data(), nullptr};
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationVersion("1.2.3");
    const QGuiApplication qt(count, arguments);
    LiveObjects::Follow();
    PracticeClient client(folder);
    client.Connect(server.At());
    client.Open();
    const FastTime time(server);
    const bool hasHeld = Play(client, server, hours, seed);
    // While there is still a clock.
    client.Close();
    std::cout << (hasHeld ? "It held.\n" : "It did not hold.\n");
    return hasHeld ? 0 : 1;
}

}  // namespace
}  // namespace zorna

int main(int argc, char** argv) {
    constexpr double kHours = 8;
    return zorna::Main(argc > 1 ? std::atof(argv[1]) : kHours,
        argc > 2 ? static_cast<std::uint32_t>(std::atoi(argv[2])) : std::random_device()());
}
