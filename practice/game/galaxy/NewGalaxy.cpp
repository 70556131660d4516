#include <algorithm>
#include <random>

#include "practice/game/Galaxy.h"

namespace zorna::practice {
namespace {

constexpr std::int64_t kOwnAlliance = 7;
constexpr std::int64_t kPlayer = 1;
constexpr std::int64_t kPosition = 128;
constexpr int kPlayers = 420;
/// How many players have a place in the highscore.
constexpr std::size_t kRanked = 1000;
constexpr std::size_t kAlliances = 100;

/// The player's neighbours, with one of each status at least.
const std::vector<Neighbour>& KnownPlayers() {
    static const std::vector<Neighbour> known{
        {101, "Marchetti", "it", {}, kOwnAlliance, 61200},
        {102, "Pauline", "fr", {}, kOwnAlliance, 58400, 2},
        {103, "Lindqvist", "se", {}, 8, 184000, 3, "rank_starlord2"},
        {104, "Okonkwo", "en", {"inactive"}, 8, 31500},
        {105, "Teodora", "es", {"strong"}, 9, 420000, 2, "rank_bandit1"},
        {106, "Ravenna", "it", {"honorable-target"}, 10, 92000, 2, "rank_starlord1"},
        {107, "Vasquez", "es", {"vacation"}, 10, 47000},
        {108, "Linnea", "se", {}, 8, 39800, 3},
        {109, "Commander Orion", "en", {"outlaw"}, 0, 70100, 2, "rank_bandit3"},
        {110, "Nia Firststep", "en", {"noob"}, 0, 900},
        {111, "Count Vex", "de", {"banned"}, 9, 52000},
        {112, "Warden", "en", {"admin"}, 0, 1},
        {113, "Old Tobin", "en", {"inactive", "long-inactive"}, 0, 12800},
        {114, "Red Jack", "en", {"bandit"}, 9, 81000, 2, "rank_bandit2"},
        {115, "Nobody", "en", {"deleted"}, 0, 300},
        {116, "Castor Vega", "en", {}, 0, 22000},
        {90002, "Rust raiders", "en", {}, 0, 25000, 1, "unknown", "npc"},
        {90003, "The silent ones", "en", {}, 0, 25000, 1, "unknown", "npc"},
        {90004, "Wandering merchants", "en", {}, 0, 1, 1, "unknown", "npc"},
    };
    return known;
}

struct Home {
    std::int64_t OwnerId;
    Place At;
    const char* Name;
    bool HasMoon = false;
};

const std::vector<Home>& KnownHomes() {
    static const std::vector<Home> homes{
        {105, {4, 221, 2}, "Pyre", true},
        {106, {4, 221, 5}, "Ravenna Prime", true},
        {104, {4, 221, 6}, "Iroko"},
        {104, {4, 221, 8}, "Iroko Minor"},
        {103, {4, 221, 9}, "Norrsken"},
        {101, {4, 221, 11}, "Red Harbour"},
        {107, {4, 221, 12}, "Siesta"},
        {102, {4, 222, 2}, "Belle Étoile", true},
        {110, {4, 222, 4}, "First Step"},
        {111, {4, 222, 5}, "Vexholm"},
        {109, {4, 222, 7}, "Hunter's Rest", true},
        {112, {4, 222, 8}, "Watchtower"},
        {113, {4, 222, 9}, "Tobin's End"},
        {114, {4, 222, 10}, "Cutlass"},
        {115, {4, 222, 12}, "Abandoned"},
        {116, {4, 222, 13}, "Castor"},
        {90002, {4, 222, 15}, "Rust nest"},
        {108, {4, 223, 6}, "Polstjärnan"},
        {90004, kBirthdayPlanet, "Birthday planet"},
    };
    return homes;
}

/// Where the galaxies are settled, among them the systems of the player's planets.
struct Region {
    std::int64_t Galaxy, First, Last;
};
constexpr Region kRegions[] = {{1, 1, 90}, {2, 60, 160}, {3, 140, 170}, {4, 130, 299}};

constexpr const char* kFirstNames[] = {"Ada", "Boris", "Chandra", "Dario", "Elif", "Farid", "Greta", "Hiro", "Imani",
    "Jonas", "Kaya", "Ludo", "Mirela", "Nils", "Oksana", "Piet", "Quinn", "Rosa", "Sven", "Tala", "Uma", "Viktor",
    "Wanda", "Xenia", "Yusuf", "Zora", "Amara", "Bruno", "Carmen", "Dmitri", "Esther", "Felix", "Gita", "Henrik",
    "Ines", "Jasmin", "Kofi", "Leila", "Marek", "Nadia", "Otto", "Priya", "Rafael", "Selma", "Tomas", "Ulla", "Vera",
    "Wim", "Yara", "Zeno", "Ayla", "Ciro", "Milan", "Noor", "Olga", "Pavel", "Ronja", "Sanna", "Timur", "Vito"};
constexpr const char* kSurnames[] = {"Ashdown", "Blackwater", "Carver", "Duskfall", "Emberly", "Farrow", "Greycloak",
    "Hollow", "Ironside", "Kestrel", "Longshore", "Merrow", "Northgate", "Overwood", "Pike", "Quill", "Ravel", "Stark",
    "Thorne", "Umber", "Vale", "Winter", "Yarrow", "Ambrose", "Brandt", "Calloway", "Dunmore", "Eastwick", "Fenwick",
    "Garrow", "Hargrave", "Ingram", "Jessop", "Kirke", "Lockhart", "Marlow", "Norwood", "Oakes", "Penrose", "Rook",
    "Sayer", "Tolland", "Vane", "Wexler", "Wolfe", "Harker", "Drake", "Moss", "Lund", "Sorel"};
constexpr const char* kWorlds[] = {"Amber", "Brume", "Cinder", "Drift", "Eos", "Fallow", "Glint", "Haven", "Isle",
    "Juniper", "Keel", "Loom", "Mirage", "Nadir", "Opal", "Petrel", "Quarry", "Reef", "Solace", "Tarn", "Umbra",
    "Verge", "Wick", "Zenith", "Alder", "Basalt", "Cairn", "Dune", "Eddy", "Fjord", "Gale", "Harrow", "Inlet", "Jetty",
    "Kelp", "Larch", "Moraine", "Nettle", "Osprey", "Pumice", "Quill", "Ridge", "Sable", "Thicket", "Upland", "Vesper",
    "Willow", "Yonder", "Anvil", "Beacon", "Cobalt", "Delta", "Ebon", "Fathom", "Garnet", "Heron", "Indigo", "Jasper",
    "Kite", "Lagoon", "Marrow", "Nimbus", "Onyx", "Plover", "Rime", "Sorrel", "Talon", "Ursa", "Vale", "Wren", "Yarrow",
    "Zephyr", "Aster", "Bramble", "Cove", "Dusk", "Echo", "Flint", "Grove", "Hazel", "Ivory", "Lichen", "Mistral",
    "Nook", "Orchard", "Pinnace", "Raven", "Shale", "Tundra", "Vigil"};
constexpr const char* kBonds[] = {"Accord", "Circle", "Company", "Covenant", "Guild", "House", "League", "Legion",
    "Order", "Pact", "Rangers", "Reach", "Syndicate", "Union"};
constexpr const char* kLooks[] = {"terra", "desert", "ice", "jungle", "gas", "ocean"};

/// Dice that give the same galaxy each time, whatever the library's distributions do.
class Dice {
public:
    std::int64_t operator()(std::int64_t sides) {
        return static_cast<std::int64_t>(m_engine() % static_cast<std::uint64_t>(sides));
    }
    bool Hits(int percent) { return (*this)(100) < percent; }
    template <class T, std::size_t N>
    const T& Pick(const T (&from)[N]) {
        return from[(*this)(N)];
    }

private:
    std::mt19937_64 m_engine{4221};
};

/// Gives names that nobody has yet: when one is taken, the next ending is tried.
class Names {
public:
    template <std::size_t N>
    std::string Next(const std::string& beginning, const char* const (&endings)[N], Dice& dice) {
        for (std::int64_t ending = dice(N);; ++ending) {
            std::string name = beginning + endings[ending % N];
            if (m_taken.insert(name).second) {
                return name;
            }
        }
    }

private:
    std::set<std::string> m_taken;
};

std::vector<std::string> StatusOf(Dice& dice, std::int64_t score) {
    if (score < 2000) {
        return {"noob"};
    }
    const std::int64_t roll = dice(100);
    return roll < 15   ? std::vector<std::string>{"inactive"}
           : roll < 22 ? std::vector<std::string>{"inactive", "long-inactive"}
           : roll < 27 ? std::vector<std::string>{"vacation"}
           : roll < 29 ? std::vector<std::string>{"outlaw"}
                       : std::vector<std::string>();
}

/// Puts buildings and ships on a planet: the richer its owner, the more.
void Furnish(Site& site, std::int64_t score, Dice& dice) {
    const auto level = [&](std::int64_t most) { return std::max<std::int64_t>(most * score / 200000, 1) + dice(4); };
    if (site.Where.Type == "moon") {
        site.Has = {{41, 1 + dice(6)}, {42, dice(5)}, {204, score / 400}};
        site.Stock = {{"metal", score / 20.0}, {"crystal", score / 30.0}, {"deuterium", 0}};
        return;
    }
    site.Has = {{1, std::min<std::int64_t>(level(20), 30)}, {2, std::min<std::int64_t>(level(18), 28)},
        {3, std::min<std::int64_t>(level(14), 26)}, {4, std::min<std::int64_t>(level(20), 30)}, {21, 2 + dice(9)},
        {31, 1 + dice(9)}, {202, score / 4000 + dice(20)}, {204, score / 500 + dice(50)}, {206, score / 3000},
        {210, 5 + dice(10)}, {212, dice(80)}, {401, score / 300 + dice(60)}, {402, score / 800},
        {404, score < 60000 ? 0 : score / 9000}};
    site.Stock = {{"metal", 2000.0 + score + static_cast<double>(dice(90000))},
        {"crystal", 1000.0 + score / 2.0 + static_cast<double>(dice(50000))},
        {"deuterium", 500.0 + score / 4.0 + static_cast<double>(dice(20000))}, {"population", score * 20.0},
        {"food", score / 2.0}};
}

void Settle(GalaxyState& galaxy, const Neighbour& owner, const Home& home, Dice& dice) {
    static std::int64_t (*const idOf)(const Spot&) = [](const Spot& spot) {
        const auto& [at, type] = spot;
        return ((at.Galaxy * 1000 + at.System) * 100 + at.Position) * 10 + (type == "moon" ? 1 : 0);
    };
    for (const char* type : {"planet", "moon"}) {
        const bool isMoon = std::string_view(type) == "moon";
        if (isMoon && !home.HasMoon) {
            continue;
        }
        Site site{.OwnerId = owner.Id, .Where = {home.At, type}, .Name = isMoon ? "Moon" : home.Name};
        site.Id = idOf(site.Where);
        site.Look = std::string(isMoon ? "moon" : dice.Pick(kLooks)) + "-" + std::to_string(1 + dice(30));
        Furnish(site, owner.Score, dice);
        galaxy.Sites.emplace(site.Where, std::move(site));
    }
}

void AddPlayers(GalaxyState& galaxy, Dice& dice) {
    galaxy.Players = KnownPlayers();
    Names names;
    for (std::int64_t id = 200; id < 200 + kPlayers; ++id) {
        const std::string first = dice.Pick(kFirstNames);
        Neighbour player{.Id = id, .Name = names.Next(first + " ", kSurnames, dice)};
        player.Language = dice.Hits(30) ? "de" : "en";
        player.Score = 500 + dice(400) * dice(400);
        player.Status = StatusOf(dice, player.Score);
        player.AllianceId = dice.Hits(60) ? 8 + dice(12) : 0;
        if (id % 20 == 0) {
            player.AllianceId = kOwnAlliance;
        }
        player.ClassId = 1 + static_cast<int>(dice(3));
        galaxy.Players.push_back(std::move(player));
    }
    galaxy.Players.push_back({kPlayer, "Commander Vega", "en", {}, kOwnAlliance});
}

}  // namespace

void AddStrangers(GalaxyState& galaxy) {
    const std::int64_t ownScore = galaxy.FindPlayer(kPlayer)->Score;
    Dice dice;
    Names names;
    while (galaxy.Alliances.size() < kAlliances) {
        const auto id = static_cast<std::int64_t>(galaxy.Alliances.size()) + 7;
        // Each calls itself after another world, which is its tag, too.
        const std::string world = names.Next("", kWorlds, dice);
        std::string tag = world;
        std::ranges::transform(tag, tag.begin(), [](unsigned char letter) { return std::toupper(letter); });
        galaxy.Alliances.push_back({id, world + " " + dice.Pick(kBonds), tag, 1 + static_cast<int>(dice(3))});
    }
    const auto isPlayer = [](const Neighbour& each) { return each.Type == "player"; };
    auto ranked = static_cast<std::size_t>(std::ranges::count_if(galaxy.Players, isPlayer));
    auto stronger = std::ranges::count_if(
        galaxy.Players, [&](const Neighbour& each) { return isPlayer(each) && each.Score > ownScore; });
    for (std::int64_t id = 1000; ranked < kRanked; ++id, ++ranked) {
        const bool isStrong = stronger + 1 < kPosition;
        stronger += isStrong ? 1 : 0;
        const std::string first = dice.Pick(kFirstNames);
        Neighbour player{.Id = id,
            .Name = names.Next(first + " of ", kWorlds, dice),
            .AllianceId = dice.Hits(80) ? 20 + dice(static_cast<std::int64_t>(kAlliances) - 13) : 0,
            .Score = isStrong ? ownScore + 100 + dice(180000) : 100 + dice(ownScore - 100),
            .ClassId = 1 + static_cast<int>(id % 3)};
        player.Status = StatusOf(dice, player.Score);
        galaxy.Players.push_back(std::move(player));
    }
}

bool Neighbour::Is(const char* status) const { return std::ranges::count(Status, std::string(status)) > 0; }

GalaxyState::GalaxyState()
    : Alliances{{kOwnAlliance, "Northern Light", "LUX", 2}, {8, "Halo", "HALO", 3}, {9, "Pyre", "PYRE", 1},
          {10, "Nova", "NOVA", 2}, {11, "The Long Watch", "WATCH", 1}, {12, "Ember Court", "EMBER", 2},
          {13, "Free Haulers", "HAUL", 2}, {14, "Quiet Stars", "QUIET", 3}, {15, "Iron Ring", "IRON", 1},
          {16, "Cartographers", "MAPS", 3}, {17, "Salt and Steel", "SALT", 1}, {18, "Wayfarers", "WAY", 2},
          {19, "Deep Signal", "DEEP", 3}} {
    Dice dice;
    AddPlayers(*this, dice);
    for (const Home& home : KnownHomes()) {
        Settle(*this, *FindPlayer(home.OwnerId), home, dice);
    }
    Sites.at({{4, 222, 12}}).IsDestroyed = true;
    Debris = {{{4, 221, 5}, {{"metal", 184000}, {"crystal", 96000}}},
        {{4, 221, 11}, {{"metal", 900}, {"crystal", 300}}},
        {{4, 221, kDeepSpace}, {{"metal", 42000}, {"crystal", 61000}, {"deuterium", 8000}}},
        {{4, 223, 1}, {{"darkMatter", 300}}}};
    const auto newcomers = static_cast<std::int64_t>(KnownPlayers().size());
    for (const auto& [number, first, last] : kRegions) {
        for (std::int64_t system = first; system <= last; ++system) {
            // The player's surroundings are known, and so are the systems of the farther planets.
            const bool isKnown = number == 4 && system >= 221 && system <= 223;
            for (std::int64_t position = 1; position < kDeepSpace && !isKnown; ++position) {
                const Place at{number, system, position};
                const bool isTaken = at == Place{2, 108, 6} || at == Place{1, 44, 12} || at == Place{1, 44, 8};
                if (dice.Hits(34) && !isTaken) {
                    const Neighbour& owner = Players[newcomers + dice(kPlayers)];
                    Settle(*this, owner, {owner.Id, at, dice.Pick(kWorlds), dice.Hits(12)}, dice);
                    if (dice.Hits(6)) {
                        Debris[at] = {{"metal", 500.0 + dice(90000)}, {"crystal", 300.0 + dice(60000)}};
                    }
                }
            }
        }
    }
}

GalaxyState::GalaxyState(std::int64_t players, const std::string& language)
    : Alliances{{21, "First Light", "FIRST", 1}, {22, "Open Sky", "SKY", 2}, {23, "Seven Lanterns", "SEVEN", 3},
          {24, "Long Road", "ROAD", 2}, {25, "The Kindled", "SPARK", 1}} {
    for (Alliance& alliance : Alliances) {
        alliance.Language = language;
    }
    Dice dice;
    Names names;
    for (std::int64_t home = 0; home < players; ++home) {
        const std::string first = dice.Pick(kFirstNames);
        Neighbour player{.Id = 200 + home,
            .Name = names.Next(first + " ", kSurnames, dice),
            .Language = language,
            .AllianceId = dice.Hits(40) ? 21 + dice(5) : 0,
            .Score = 20 + dice(60) * dice(60),
            .ClassId = 1 + static_cast<int>(dice(3))};
        if (dice.Hits(15)) {
            player.Status = {"inactive"};
        }
        Settle(*this, player, {player.Id, {4, 150 + home / 4, 4 + home % 4 * 2}, dice.Pick(kWorlds)}, dice);
        Players.push_back(std::move(player));
    }
}

const Neighbour* GalaxyState::FindPlayer(std::int64_t id) const {
    const auto found = std::ranges::find(Players, id, &Neighbour::Id);
    return found == Players.end() ? nullptr : &*found;
}

const Alliance* GalaxyState::FindAlliance(std::int64_t id) const {
    const auto found = std::ranges::find(Alliances, id, &Alliance::Id);
    return found == Alliances.end() ? nullptr : &*found;
}

}  // namespace zorna::practice
