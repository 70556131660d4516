#include <fmt/format.h>

#include <QCoreApplication>
#include <algorithm>
#include <iostream>
#include <random>

#include "core/logging/Log.h"
#include "fleet/models/FleetModel.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "player/models/PlayerModel.h"
#include "practice/http/Path.h"
#include "tests/orders/Game.h"
#include "tests/orders/Orders.h"
#include "tests/orders/Realm.h"

/// A player in a hurry, on a bad network, with a second device. After each journey he knows what the server knows, and
/// was told nothing else.
///
///     journeys [SECONDS]             by chance; one that fails is named with its seed
///     journeys --seed SEED [COUNT]   that one again, and those after it
namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::Disturbance;

class Journey {
public:
    Journey(Realm& realm, std::uint32_t seed)
        : m_realm(realm)
        , m_dice(seed) {}

    /// Plays the journey. Gives what is wrong at its end; empty when all is well.
    std::string Run();
    std::size_t Given() const { return m_given.size(); }

private:
    struct Attempt {
        const Order* What;
        std::optional<Told> Answer;
        bool HasEnded = false;
        Subscription Following;
    };

    std::size_t Roll(std::size_t sides) { return std::uniform_int_distribution<std::size_t>(0, sides - 1)(m_dice); }
    void Give();
    void Disturb();
    void Stumble();
    void Settle();
    std::string CompareDeeds();
    std::string CompareWorlds();

    Realm& m_realm;
    std::mt19937 m_dice;
    std::unique_ptr<Game> m_game;
    std::vector<std::shared_ptr<Attempt>> m_given;
    std::string m_log;
};

void Journey::Give() {
    std::vector<const Order*> possible;
    for (const Order& order : Orders()) {
        const auto isIt = [&](const auto& each) { return each->What == &order; };
        if (!order.Prepare && !order.Look && std::ranges::none_of(m_given, isIt)) {
            possible.push_back(&order);
        }
    }
    const auto given = std::make_shared<Attempt>();
    given->What = possible[Roll(possible.size())];
    m_given.push_back(given);
    m_log += fmt::format("  {}\n", given->What->Name);
    given->Following = given->What->Give(*m_game).Subscribe(
        [given](const Told& told) { given->Answer = told; }, [given] { given->HasEnded = true; });
}

void Journey::Disturb() {
    const Disturbance troubles[] = {{.Body = "x", .Cut = true}, {.Status = 500, .Does = true}, {.Status = 500},
        {.Status = 504, .Does = true}, {.Status = 504, .Late = 2s}, {.Status = 503}, {.Hold = true}};
    Disturbance trouble = troubles[Roll(std::size(troubles))];
    if (trouble.Does || trouble.Late) {
        constexpr const char* kWrites[] = {"POST", "PATCH", "DELETE"};
        trouble.Method = kWrites[Roll(3)];
    }
    m_log += fmt::format("  next {} {}{}{}{}{}\n", trouble.Method, trouble.Status, trouble.Cut ? " cut" : "",
        trouble.Hold ? " held" : "", trouble.Does ? " done" : "", trouble.Late ? " done later" : "");
    m_realm.Server.Disturb(trouble);
}

void Journey::Stumble() {
    switch (Roll(5)) {
        case 0:
            m_log += "  looks away\n";
            m_game->SetFocus(false);
            m_realm.Pass(*m_game, Milliseconds(30 + 100 * Roll(50)));
            m_game->SetFocus(true);
            break;
        case 1:
            m_log += "  tunnel\n";
            m_game->Connection.Switch(false);
            m_realm.Pass(*m_game, std::chrono::seconds(Roll(30)));
            m_game->Connection.Switch(true);
            break;
        case 2:
            m_log += "  another planet on another device\n";
            m_realm.Server.Visit([this](practice::World& world) {
                world.Player.Record["currentSpaceObjectId"] = static_cast<int>(Roll(6)) + 1;
            });
            break;
        case 3:
            m_realm.Server.ReleaseHeld();
            break;
        default:
            m_realm.Pass(*m_game, Milliseconds(100 * Roll(50)));
    }
}

void Journey::Settle() {
    m_realm.Server.ReleaseHeld();
    const auto isOver = [this] {
        return std::ranges::all_of(m_given, [](const auto& each) { return each->HasEnded; });
    };
    m_realm.Run(*m_game, isOver);
    m_realm.Pass(*m_game, 10s);
    // The same refresh as in the game each minute, and whenever the player has looked away.
    m_game->Get<PlanetController>().RefreshPlanetAndTechnologyData();
    m_realm.Pass(*m_game, 20s);
    m_game->SetFocus(false);
    m_game->SetFocus(true);
    m_realm.Pass(*m_game, 20s);
}

std::string Journey::CompareDeeds() {
    const auto deeds = m_realm.TakeDeeds();
    std::string problems;
    std::set<std::string_view> compared;
    for (const auto& given : m_given) {
        if (!given->HasEnded) {
            problems += fmt::format("{} never ends\n", given->What->Name);
        }
        const std::string_view deed = given->What->Deed;
        if (!compared.insert(deed).second || given->What->Leaves == Order::Trace::Harmless) {
            continue;
        }
        const std::string_view method = deed.substr(0, deed.find(' ') + 1);
        const auto isIt = [&](const practice::Deed& each) {
            return each.What.starts_with(method) &&
                   practice::MatchPath(deed.substr(method.size()), std::string_view(each.What).substr(method.size()));
        };
        std::int64_t told = 0;
        std::int64_t open = 0;
        for (const auto& each : m_given) {
            if (each->What->Deed == deed) {
                told += each->Answer && !*each->Answer ? 1 : 0;
                open += !each->Answer || each->Answer->value_or("") == "CLIENT_ANSWER_LOST" ? 1 : 0;
            }
        }
        if (const auto done = std::ranges::count_if(deeds, isIt); done < told || done > told + open) {
            problems += fmt::format("{}: done {} times, told {}, open {}\n", deed, done, told, open);
        }
    }
    return problems;
}

/// Compares what the player sees with what somebody sees who has just come.
std::string Journey::CompareWorlds() {
    Game fresh(m_realm);
    fresh.Load(m_realm);
    std::string problems;
    const auto compare = [&](const char* what, const auto& read) {
        const std::string seen = read(*m_game);
        const std::string there = read(fresh);
        if (seen != there) {
            problems += fmt::format("{}: {} is shown, {} is there\n", what, seen, there);
        }
    };
    compare("planet", [](Game& game) { return std::to_string(game.Get<PlanetModel>().CurrentSpaceObjectId()); });
    compare("queues", [](Game& game) {
        std::string ids;
        const auto& lists = game.Get<PlanetModel>().BuildList.Value();
        for (const BuildListEntry* entry : lists ? lists->All() : std::vector<const BuildListEntry*>()) {
            ids += std::to_string(entry->ListId) + " ";
        }
        return ids;
    });
    compare("fleets", [](Game& game) {
        std::string ids;
        for (const FleetGroup& fleet : game.Get<FleetModel>().Grouped().Value()) {
            ids += std::to_string(fleet.FleetId()) + " ";
        }
        return ids;
    });
    compare("money", [](Game& game) {
        std::string amounts;
        for (const PlayerResource& each : game.Get<PlayerModel>().Player().Value()->Resources) {
            amounts += std::to_string(each.Amount) + " ";
        }
        return amounts;
    });
    return problems;
}

std::string Journey::Run() {
    m_realm.Reset();
    m_game = std::make_unique<Game>(m_realm);
    m_game->Load(m_realm);
    m_realm.TakeDeeds();
    for (std::size_t steps = 4 + Roll(8); steps > 0; --steps) {
        if (Roll(2) == 0) {
            Disturb();
        }
        Give();
        Stumble();
    }
    Settle();
    const std::string problems = CompareDeeds() + CompareWorlds();
    return problems.empty() ? "" : m_log + problems;
}

int Play(std::uint32_t seed, const std::function<bool(std::size_t journeys)>& isEnough) {
    Realm realm;
    std::size_t journeys = 0;
    std::size_t orders = 0;
    std::size_t failed = 0;
    do {
        Journey journey(realm, seed);
        if (const std::string problems = journey.Run(); !problems.empty()) {
            std::cerr << fmt::format("journey {}:\n{}\n", seed, problems);
            ++failed;
        }
        ++journeys;
        orders += journey.Given();
        ++seed;
    } while (!isEnough(journeys));
    std::cout << fmt::format("{} journeys with {} orders, {} went wrong\n", journeys, orders, failed);
    return failed == 0 ? 0 : 1;
}

}  // namespace
}  // namespace zorna

int main(int argc, char** argv) {
    const QCoreApplication app(argc, argv);
    const auto number = [&](int place, std::uint32_t otherwise) {
        return argc > place ? static_cast<std::uint32_t>(std::stoul(argv[place])) : otherwise;
    };
    if (argc > 2 && std::string_view(argv[1]) == "--seed") {
        return zorna::Play(number(2, 0), [count = number(3, 1)](std::size_t journeys) { return journeys >= count; });
    }
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(number(1, 600));
    return zorna::Play(std::random_device()(), [=](std::size_t) { return std::chrono::steady_clock::now() >= end; });
}
