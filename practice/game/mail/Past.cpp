/*
 * Invents the two weeks before the first visit by playing them in a world of its own.
 * Fortnight::Live picks targets, runs each day's flights through the ordinary fleet code, puts the
 * player and his planets back to today's state and adds letters about finished orders and old
 * news. What remains is a sorted mailbox, the sites changed by fights and the new debris, which
 * LastFortnight keeps for MailOf to join to the real world. The flights share one clock, one set
 * of dice and the lists of targets, so the order of the steps shapes the result.
 */
#include "practice/game/mail/Past.h"

#include <algorithm>
#include <random>

#include "practice/World.h"
#include "practice/game/fleets/Arrivals.h"
#include "practice/game/fleets/Ships.h"
#include "practice/game/fleets/Wrecks.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/game/mail/Kinds.h"
#include "practice/game/mail/OldNews.h"
#include "practice/game/mail/Reports.h"
#include "practice/game/planets/Orders.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;
using std::chrono::seconds;

constexpr int kDays = 14;
/// The first category whose letters go to the trash that the player sees.
constexpr int kFleetNews = 20;

const Spot kHome{{4, 221, 7}};
const Spot kFriendsHome{{4, 221, 11}};

/// A world that lives through the days before today.
class Fortnight {
public:
    Past Live() {
        // Has to come first: MailOf on this world would otherwise ask for LastFortnight while that
        // is still being built.
        m_world.Mail.HasPast = true;
        // The youngest colony was not there yet.
        std::erase_if(m_world.Planets.All, [](const Planet& planet) { return planet.Where() == Spot{kColony}; });
        // What the friend's fleets report he shares with the player.
        TakeOver(m_world, kFriend);
        // Taken after the colony is gone. BeAttacked and the end of Live return to this copy,
        // because flights spend ships and bring in resources.
        m_planets = m_world.Planets.All;
        const PlayerState player = m_world.Player;
        FindTargets();
        // The fields that lay there from the start. They are taken out again at the end, so that
        // only debris from these two weeks is handed on.
        const auto debris = m_world.Galaxy.Debris;
        for (int ago = kDays; ago > 0; --ago) {
            LiveOneDay(ago);
        }
        LoseFleet();
        // Today's state returns before FinishOrders, which reads levels and amounts from the
        // planets, and before TellOldNews, which reads the player's rank and honour.
        m_world.Player = player;
        m_world.Planets.All = m_planets;
        FinishOrders();
        TellOldNews(m_world);
        std::erase_if(m_world.Galaxy.Debris, [&](const auto& field) { return debris.contains(field.first); });
        return {Letters(), std::move(m_ruins), std::move(m_world.Galaxy.Debris)};
    }

private:
    static constexpr Place kColony{1, 44, 12};

    // Gives 0 up to sides - 1, so sides must be positive. Each roll moves the dice on: an added or
    // dropped call changes what is rolled after it.
    std::int64_t Roll(std::int64_t sides) {
        return static_cast<std::int64_t>(m_dice() % static_cast<std::uint64_t>(sides));
    }
    /// A moment of a day from which a fleet is home before the day ends.
    Moment Sometime(int daysAgo) { return m_today - 24h * daysAgo + seconds(Roll(20 * 60 * 60)); }

    /// Lets one fleet do all that it set out for.
    void Fly(Flight flight, Moment start, seconds way, seconds stay = 0s) {
        // Has a name so that it lasts for the whole flight; without one it would end on this line.
        const Turn turn(m_world, flight.OwnerId);
        flight.Id = ++m_world.Fleets.LastFlight;
        flight.Schedule(start, way, stay);
        do {
            // The clock goes to the stop before Continue deals with it. As each flight is played
            // to its end before the next one starts, the clock also jumps back between flights,
            // and the letters come out unsorted.
            m_world.Planets.Now = flight.NextStop();
        } while (Continue(m_world, flight));
    }

    /// Whether the player would send a hostile fleet to somebody.
    bool IsFair(const Neighbour& owner) const {
        constexpr const char* kProtected[] = {"vacation", "noob", "admin", "banned", "deleted"};
        return owner.Type == "player" && owner.Id != kStranger && !IsFriend(m_world, owner) &&
               std::ranges::none_of(kProtected, [&](const char* status) { return owner.Is(status); });
    }

    void FindTargets() {
        for (const auto& [spot, site] : m_world.Galaxy.Sites) {
            const Neighbour& owner = *m_world.Galaxy.FindPlayer(site.OwnerId);
            if (spot.Type != "planet" || spot.At.Galaxy != kHome.At.Galaxy || !IsFair(owner)) {
                continue;
            }
            // Home is in system 221, so this covers systems 221 to 223.
            const bool isNeighbour = std::abs(spot.At.System - kHome.At.System - 1) <= 1;
            // Prey has to be inactive and between the two scores. Who does not fit, or lives next
            // door, is only watched.
            const bool isWeak = owner.Is("inactive") && owner.Score > 5000 && owner.Score < 120000;
            if (!isWeak || isNeighbour) {
                m_strangers.push_back(spot);
            } else if (!m_world.Galaxy.Debris.contains(spot.At)) {
                // Weak owners with debris at their place are left out altogether, because Live
                // drops the fields that were there before and a fight's remains would vanish with
                // them.
                m_prey.push_back(spot);
            }
        }
        std::ranges::shuffle(m_prey, m_dice);
        // The nearest ones are looked at last.
        std::ranges::stable_sort(
            m_strangers, std::greater(), [](const Spot& spot) { return std::abs(spot.At.System - kHome.At.System); });
        // Keeps the 42 nearest, three for each of the 14 days, at the end of the list. The minimum
        // guards the subtraction when there are fewer.
        m_strangers.erase(
            m_strangers.begin(), m_strangers.end() - std::min<std::ptrdiff_t>(3 * kDays, std::ssize(m_strangers)));
    }

    /// Looks at a planet of somebody who is away, attacks it and gathers most of what is left.
    void Raid(std::int64_t owner, const Spot& from, Moment start) {
        if (m_prey.empty()) {
            return;
        }
        // Taken off the list at once, so no planet is raided twice.
        const Spot target = m_prey.back();
        m_prey.pop_back();
        Fly({.OwnerId = owner, .Mission = kEspionage, .From = from, .To = target, .Ships = {{210, 3 + Roll(6)}}}, start,
            4min);
        Fly({.OwnerId = owner,
                .Mission = kAttack,
                .From = from,
                .To = target,
                .Ships = {{202, Roll(40)}, {203, 20 + Roll(30)}, {204, 40 + Roll(460)}, {206, 10 + Roll(150)}},
                .FleesWithDefender = Roll(3) == 0},
            start + 9min, 40min + seconds(Roll(900)));
        // The dice are rolled only if the attack has left debris, and three times out of four the
        // recyclers fly. The attack lands less than 64 minutes after the start, so they set off at
        // 70 minutes with the field already there.
        if (m_world.Galaxy.Debris.contains(target.At) && Roll(4) != 0) {
            Fly({.OwnerId = owner,
                    .Mission = kRecycling,
                    .From = from,
                    .To = {target.At, "debris"},
                    .Ships = {{209, 20 + Roll(40)}}},
                start + 70min, 65min);
        }
        // Comes last, when the fight is over and the site shows what it left.
        Remember(target.At);
    }

    /// Keeps what a fight has left there.
    void Remember(const Place& at) {
        for (const Spot& spot : {Spot{at}, Spot{at, "moon"}}) {
            const auto site = m_world.Galaxy.Sites.find(spot);
            if (site != m_world.Galaxy.Sites.end()) {
                // Compares with the very first state rather than the one just before the fight,
                // because MailOf checks a world that has not lived through these days. A place
                // without a site then gets empty units.
                const auto before = m_whole.find(spot);
                m_ruins.emplace(spot, Ruin{before == m_whole.end() ? Units() : before->second.Has, site->second});
            }
        }
    }

    void Explore(std::int64_t owner, const Spot& from, int number, Moment start) {
        // Each higher number goes one system further: from system 221, number 0 leads to 201 and
        // number 59 to 260.
        const Place space{from.At.Galaxy, from.At.System - 20 + number, kDeepSpace};
        Fly({.OwnerId = owner,
                .Mission = kExpedition,
                .From = from,
                .To = {space},
                .Ships = {{203, 15 + Roll(30)}, {206, 30 + Roll(40)}, {210, 1}}},
            start, 30min + seconds(Roll(900)), 1h);
    }

    /// An enemy looks at a planet of the player's, and his fleet fails there.
    void BeAttacked(std::size_t number, Moment start) {
        constexpr std::pair<std::int64_t, Place> kEnemies[] = {
            {105, {4, 221, 2}}, {114, {4, 222, 10}}, {109, {4, 222, 7}}};
        // Enemies take turns by threes and targets by twos. Number 3 is the first enemy at home,
        // number 4 the second one at the other planet.
        const auto& [enemy, home] = kEnemies[number % std::size(kEnemies)];
        const Spot target = number % 2 == 0 ? Spot{{4, 221, 4}} : kHome;
        // What others find there is what the player has today.
        m_world.Planets.All = m_planets;
        Fly({.OwnerId = enemy, .Mission = kEspionage, .From = {home}, .To = target, .Ships = {{210, 5}}}, start, 3min);
        Fly({.OwnerId = enemy,
                .Mission = kAttack,
                .From = {home},
                .To = target,
                .Ships = {{204, 40 + Roll(60)}, {206, 10 + Roll(25)}}},
            start + 20min, 35min);
        // What he left the last time still lies there.
        if (number > 0) {
            Fly({.OwnerId = kFirstPlayer,
                    .Mission = kRecycling,
                    .From = kHome,
                    .To = {target.At, "debris"},
                    .Ships = {{209, 50}}},
                start + 1h, 10min);
        }
    }

    /// Attacks a neighbour of the farthest colony who is too strong.
    void LoseFleet() {
        Flight flight{.OwnerId = kFirstPlayer,
            .Mission = kAttack,
            .From = {{2, 108, 6}},
            .To = {{2, 108, 7}},
            .Ships = LastLosses()};
        const seconds way = WayOf(m_world, flight);
        // Counted back from the arrival: taking off the way as well puts the fight itself exactly
        // kSinceLastLosses before now.
        Fly(flight, m_today - kSinceLastLosses - way, way);
        Remember(flight.To.At);
    }

    void Transport(std::int64_t owner, const Spot& from, const Spot& to, Moment start) {
        // Amounts come in steps of 500 and stay below the limit: 90000 gives 0 to 89500. Metal
        // adds 5000, so the hold is never empty when the zero loads are removed.
        const auto amount = [&](std::int64_t most) { return static_cast<double>(500 * Roll(most / 500)); };
        Amounts cargo{{"metal", 5000 + amount(90000)}, {"crystal", amount(60000)}, {"deuterium", amount(20000)}};
        std::erase_if(cargo, [](const auto& load) { return load.second < 1; });
        Fly({.OwnerId = owner, .From = from, .To = to, .Ships = {{203, 12}}, .Cargo = cargo}, start, 50min);
    }

    void LiveOneDay(int ago) {
        constexpr int kExpeditions = 17;
        constexpr int kSearches = 8;
        const Spot bases[] = {kHome, {{4, 221, 4}}, {{4, 223, 9}}, {{2, 108, 6}}};
        // Runs from 0 to 13 while ago falls from 14 to 1, so that the numbers built from it rise
        // through the whole time.
        const int day = kDays - ago;
        for (int i = 0; i < kExpeditions; ++i) {
            const int number = day * kExpeditions + i;
            // The last one has only just come home.
            const bool isLast = number == kDays * kExpeditions - 1;
            Explore(kFirstPlayer, bases[number % 4], number / 4, isLast ? m_today - 140min : Sometime(ago));
        }
        for (int i = 0; i < kSearches; ++i) {
            const int number = day * kSearches + i;
            // Walks through all 15 positions of a system before the next one. The last number,
            // 111, leads to 4:219:7, and no place is searched twice.
            Fly({.OwnerId = kFirstPlayer,
                    .Mission = kDiscovery,
                    .From = kHome,
                    .To = {{4, 212 + number / 15, 1 + number % 15}}},
                Sometime(ago), 35min);
        }
        for (int i = 0; i < 6; ++i) {
            Raid(i == 0 ? kFriend : kFirstPlayer, i == 0 ? kFriendsHome : kHome, Sometime(ago));
            // The offset is 1 to 3 among four bases, so a transport never ends where it began.
            Transport(kFirstPlayer, bases[i % 4], i == 0 ? kFriendsHome : bases[(i + 1 + Roll(3)) % 4], Sometime(ago));
            Explore(kFriend, kFriendsHome, day * 6 + i, Sometime(ago));
        }
        for (int i = 0; i < 3 && !m_strangers.empty(); ++i) {
            Fly({.OwnerId = kFirstPlayer,
                    .Mission = kEspionage,
                    .From = kHome,
                    .To = m_strangers.front(),
                    .Ships = {{210, 1 + Roll(8)}}},
                Sometime(ago), 4min);
            m_strangers.erase(m_strangers.begin());
        }
        // True for 14, 11, 8, 5 and 2 days ago, so the attacks are numbered from 4 down to 0.
        // Number 0 is the latest, and no recyclers clear up after it.
        if (ago % 3 == 2) {
            BeAttacked(static_cast<std::size_t>(ago) / 3, Sometime(ago));
            Transport(103, {{4, 221, 9}}, kHome, Sometime(ago));
        }
        // Ten and five days ago, from the third and the second base. With more days, ago / 5 would
        // have to stay below the four bases.
        if (ago % 5 == 0) {
            Fly({.OwnerId = kFirstPlayer,
                    .Mission = kHolding,
                    .From = bases[ago / 5],
                    .To = kFriendsHome,
                    .Ships = {{206, 50}}},
                Sometime(ago), 20min, 2h);
        }
        const auto near = std::ranges::find_if(
            m_prey, [](const Spot& spot) { return std::abs(spot.At.System - kHome.At.System) < 50; });
        if (ago == 9 && near != m_prey.end()) {
            Fly({.OwnerId = kFirstPlayer, .Mission = kMissiles, .From = kHome, .To = *near, .Ships = {{503, 9}}},
                Sometime(ago), 6min);
            Remember(near->At);
            // The target leaves the list so that no raid goes there later.
            m_prey.erase(near);
        }
        if (ago == 3 || ago == 1) {
            // Three days ago the ship goes to the place where the friend lives. On the last day it
            // goes to the colony's place, which Live has cleared for it.
            const Spot target{ago == 1 ? kColony : kFriendsHome.At};
            Fly({.OwnerId = kFirstPlayer, .Mission = kColonization, .From = kHome, .To = target, .Ships = {{208, 1}}},
                Sometime(ago), 2h);
        }
    }

    /// Tells of the last levels of all that stands today, each a few days after the one before, and of some ships and
    /// defences.
    void FinishOrders() {
        const Moment begin = m_today - 24h * kDays;
        for (const Planet& planet : m_world.Planets.All) {
            Units finished = planet.Has;
            if (planet.Where() == kHome) {
                // Researches belong to no single planet, so they are told only once, with the home
                // planet.
                finished.insert(m_world.Planets.Researches.begin(), m_world.Planets.Researches.end());
            }
            for (const auto& [id, amount] : finished) {
                const bool isUnit = IsUnit(TechnologyOf(id));
                // For levels the count starts at the level itself and goes back in time: 12, then
                // 11. For ships and defences it is a batch size, so 23 of them start with 5.
                std::int64_t built = isUnit ? 1 + amount / 5 : amount;
                // Starts at a random moment of the two weeks and steps back two to eight days,
                // until the time or the levels run out.
                for (Moment time = m_today - seconds(Roll(kDays * 24 * 60 * 60)); time > begin && built > 0;
                    time -= 24h * (2 + Roll(7))) {
                    const Order order{.Technology = id,
                        .Mode = isUnit ? "Build" : "Upgrade",
                        .PlanetId = planet.Id,
                        .Work = {built, {}, {}}};
                    m_world.Mail.Add(FinishedOrder(m_world, order), time);
                    --built;
                }
            }
        }
    }

    /// All letters in their order. The player has read them but for those of the last hours.
    std::vector<Letter> Letters() {
        std::vector<Letter> letters = std::move(m_world.Mail.Letters);
        Json sharer = FaceOf(m_world, kFriend);
        sharer["type"] = "Player";
        for (Letter& letter : m_world.Others.at(kFriend).Mail.Letters) {
            // Only the friend's reports that can be shared come over; his other letters are
            // dropped with this world.
            if (const int category = SharedCategoryOf(letter.Body->at("type"))) {
                letter.Category = category;
                letter.SharedBy = sharer;
                letters.push_back(std::move(letter));
            }
        }
        // A flight may have had stops that are still to come, and nobody can have a letter of them
        // yet.
        std::erase_if(letters, [&](const Letter& letter) { return letter.Time > m_today; });
        // The lifeforms that the player knows he has met long ago, and others he has not met yet.
        for (Letter& letter : letters) {
            if (letter.Body->value("/result/type"_json_pointer, "") == "LIFEFORM_FOUND") {
                // Bodies are shared and constant, so the changed one is made anew instead of being
                // edited.
                Json body = *letter.Body;
                body["result"] = {{"type", "NO_LIFEFORM_FOUND"}, {"text", "LOCA_LIFEFORM_SCAN_NOTHING2"}};
                letter.Body = std::make_shared<const Json>(std::move(body));
            }
        }
        // Letters of the same moment keep the order in which they were written.
        std::ranges::stable_sort(letters, {}, &Letter::Time);
        std::int64_t id = 0;
        for (Letter& letter : letters) {
            // New ids from 1 in order of time, because the friend's letters bring numbers of
            // another mailbox.
            letter.Id = ++id;
            letter.ReadTime = letter.Time < m_today - 6h ? letter.Time + 1h : Moment();
            // Shared reports carry categories 11 to 13 and so stay out of the trash. A letter such
            // as number 153 can be both trashed and a favourite, and then shows only in the trash.
            letter.IsTrashed = letter.Category >= kFleetNews && id % 17 == 0;
            letter.IsFavourite = SharedCategoryOf(letter.Body->at("type")) != 0 && id % 9 == 0;
        }
        return letters;
    }

    World m_world;
    const Moment m_today = DeviceTime();
    std::mt19937_64 m_dice{14};
    std::vector<Planet> m_planets;
    /// Planets of those who are away, and of others, whom the player only watches.
    std::vector<Spot> m_prey, m_strangers;
    // Copied while the object is built, before a flight has changed anything. It has to stay
    // declared after m_world, from which it is filled.
    const std::map<Spot, Site> m_whole = m_world.Galaxy.Sites;
    std::map<Spot, Ruin> m_ruins;
};

}  // namespace

const Past& LastFortnight() {
    // The first call plays all the days; later ones get the same past, still dated from that first
    // moment. The reference stays valid until the program ends.
    static const Past past = Fortnight().Live();
    return past;
}

}  // namespace zorna::practice
