/*
 * Gives a new SocialState a past: friendships, requests, somebody ignored, and chats that seem to
 * have gone on for months. The constructor sends each chat through Tell, which turns ages in
 * minutes into moments and hands the lines to Write. Write numbers a message, stores it and lets
 * See note when its sender was last there. AwayFor reads those notes, so the invented chats also
 * affect how long their writers seem to be away. Lines have to come oldest first, because a chat
 * keeps the order in which it was written.
 */
#include <fmt/format.h>

#include <algorithm>
#include <random>
#include <ranges>

#include "practice/game/Social.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

// The numbers do more than tell players apart: AwayFor shifts a player's rhythm of three hours by
// 37 minutes times his id, so another number gives him other hours.
constexpr std::int64_t kPlayer = 1;
constexpr std::int64_t kMarchetti = 101;
constexpr std::int64_t kPauline = 102;
constexpr std::int64_t kLindqvist = 103;
constexpr std::int64_t kOkonkwo = 104;
constexpr std::int64_t kTeodora = 105;
constexpr std::int64_t kRavenna = 106;
constexpr std::int64_t kLinnea = 108;
constexpr std::int64_t kAlliance = 7;

// Ago is an age and not a moment, so one stored story fits every new state: Tell subtracts it from
// the time at which it runs.
struct Line {
    std::int64_t From;
    std::chrono::minutes Ago;
    std::string Text;
};

// Nothing here sorts the lines. At least one message has to be read already: if unread equals the
// size of the chat, the subtraction below wraps around and at() throws.
void Tell(SocialState& social, const Conversation& where, const std::vector<Line>& lines, std::size_t unread) {
    const Moment now = DeviceTime();
    for (const auto& [from, ago, text] : lines) {
        social.Write(where, from, text, now - ago);
    }
    const auto& chat = social.Chats.at(where);
    // The mark is the id of the last message read, not a count. Pauline's chat has four messages
    // and two unread, so 4 - 2 - 1 = 1 picks the second, the player's own answer.
    social.ReadUntil[{kPlayer, where}] = chat.at(chat.size() - unread - 1).Id;
}

/// What the player and his friend tell each other; the friend's lines begin with a dash. A line has room for a system
/// nearby, for thousands of a resource and for a small number.
const std::vector<std::vector<const char*>>& Talks() {
    // The numbers in braces are the positions of the arguments in LongStory: 0 is a system, 1 runs
    // from 5 to 84, 2 from 3 to 42. A text may leave them out, but a number above 2 would make fmt
    // throw.
    static const std::vector<std::vector<const char*>> talks{
        {"-Ciao! The convoy is home, all {2} ships of it.", "That was quick. The same way again tomorrow?",
            "-Tomorrow I sleep. The day after."},
        {"I have {1},000 crystal too many. Do you want it?", "-Thank you, no. My storages are full, too.",
            "Then it goes into mines."},
        {"-Something is wrong at {0}. Three probes in an hour.", "Not mine. Send your ships out until it is quiet.",
            "-Already done, they are gathering debris."},
        {"-My expedition came back with half of its ships.", "Pirates?", "-Worse. Bad navigation."},
        {"How much deuterium does a recycler drink on the way to {0}?",
            "-Less than you think, if you let it fly slowly."},
        {"-Guess who has attacked me again.", "Somebody from Pyre?",
            "-Teodora herself. She left {1},000 metal in space.", "Then thank her from me."},
        {"I am thinking about another mine on Kestrel.", "-Kestrel has hardly any room left! You said so yourself.",
            "I know. I still think about it."},
        {"-What do your people eat on Thule, with all that ice?", "Soup. Hot soup."},
        {"Good night. Keep an eye on {0} for me.", "-Both eyes. Buona notte!"},
        {"-I am {2} recyclers short at {0}. Can you help?", "Mine stay at home tonight, sorry.", "-Then I fly twice."},
        {"Did you read Pauline's circular?", "-Twice. I still do not know when we meet.",
            "At nine. It is always at nine."},
        {"-I have put my whole defence budget into crystal mines.", "That is how one becomes somebody's breakfast.",
            "-Somebody has to pay for your cruisers."},
        {"New Harbour was scanned {2} times today.", "-Then do not leave your metal lying around there."},
        {"-What is a good price for deuterium?", "Three metal, if you ask me. Two, if you ask nicely."},
        {"Sorry, I fell asleep. Was there anything?", "-Two probes and a rude letter from Red Jack. Nothing lost."},
        {"-Expedition or debris tonight?", "Debris. My cargo ships are out until ten."},
        {"The aliens took {2} of my cruisers.", "-Did you at least see them?", "Only their backs."},
        {"-My brother has started to play. He asks where the fuel gauge is.",
            "Tell him that it is where his last fleet was."},
        {"My fleet met a trader behind {0}.", "-And you bought nothing, as always.", "I bought time."},
        {"-Would you hold some ships over Red Harbour, per favore? I am away until Sunday.",
            "Fifty cruisers, with pleasure."},
        {"How far is your astrophysics?", "-Far enough for one more colony. I only need to find the time."},
        {"-Have you looked at the highscore?", "I have. Do not tell anybody that we noticed."},
        {"Tidewater is hungry again.", "-Build a farm before you build another mine.", "You sound like my adviser."},
        {"-Is it you who parks a fleet next to {0}?", "No. But now I want to know who it is."},
        {"One more day like this and my storages burst.",
            "-I can lend you a hand. {2} large cargo ships, free on Friday."},
        {"-I lost a bet and have to build {2} solar satellites.", "What was it about?",
            "-That I would never build satellites."},
        {"The phalanx on Lantern shows something strange at {0}.", "-Strange how?",
            "Nobody is flying at all. On a Saturday!"},
        {"-Ravenna wants a truce with us.", "She wanted one last month, too. It lasted until the weekend."},
        {"What is better against rocket launchers, cruisers or patience?", "-Patience is cheaper."},
        {"-I am on the train. If somebody attacks me, call me.", "I do not have your number.", "-Then shout."},
        {"How are things at Red Harbour?", "-It rains. It always rains there."},
        {"-Has Okonkwo written to you?", "Not for a long time. His mines are still running, though."},
        {"I sent {1},000 metal. Tell me when it lands.", "-It landed on my foot. Mille grazie!"},
        {"-Careful, Orion flies again.", "He is an outlaw. Everybody may shoot at him, even I might hit."},
        {"If I win the next battle, I give the moon a new name.", "-You said that before the last three."},
        {"-My scientists want a holiday.", "Mine want a second laboratory. I would rather have yours."},
        {"Did the harvest at {0} pay?", "-{1},000 crystal for {2} minutes of work.", "I should have come along."},
        {"I keep mixing up Iroko and Iroko Minor.", "-One of them shoots back. You will learn quickly."},
        {"-Coffee before the battle or after it?", "Before. One never knows how long a battle takes."},
        {"-I counted: {2} expeditions, and one single ship found.", "Give it a name. It has earned one."},
        {"Is it quiet at {0}?", "-Too quiet. I have told my fleet to stay awake."},
        {"-Who taught you to fly with so little escort?", "You did. I am still angry."},
        {"Does the cold on Thule help the mines?", "-Only those for deuterium. Miners hate it, I have asked."},
        {"Could you hold a few ships over Kestrel until tomorrow?", "-Take {2}. Most of them even fly straight."},
        {"-I have read the news. Twenty minutes of maintenance!", "Then make tea. You will survive it."},
        {"I dreamt of a field of debris at {0}.", "-And?", "I woke up, and it was there."},
    };
    return talks;
}

/// A system near the home of both.
std::string SystemNearby(std::uint64_t roll) { return "4:" + std::to_string(214 + roll % 16); }

/// The long friendship of the player and Marchetti, who have written to each other for months.
const std::vector<Line>& LongStory() {
    // Made at the first call and kept, so later states get the same talks while Tell gives them
    // fresh times.
    static const std::vector<Line> story = [] {
        constexpr std::size_t kMessages = 3000;
        std::mt19937_64 dice{101};
        // A copy, because every talk that is told changes the order.
        auto talks = Talks();
        std::vector<Line> told;
        std::chrono::minutes ago = 55min;
        // From the newest to the oldest, as the time until today is what counts.
        while (told.size() < kMessages) {
            // What was said lately is not said again so soon.
            const auto next = talks.begin() + static_cast<std::ptrdiff_t>(dice() % (talks.size() / 2));
            // The chosen talk goes to the end and all behind it move up by one. Only the first
            // half is drawn from: of 46 talks, the one just told stands at index 45 and needs 23
            // others before it is back at 22, the last place that can be drawn.
            std::rotate(next, next + 1, talks.end());
            // Each talk is told from its last line to its first, as ago grows with every step. The
            // reversal at the end sets talks and lines right together.
            for (const std::string line : talks.back() | std::views::reverse) {
                const bool isFriend = line.starts_with('-');
                // The dash only marks the speaker and is cut off. Numbers are drawn for every
                // line, even if its text has no place for them; fmt passes over what is not named.
                told.push_back({isFriend ? kMarchetti : kPlayer, ago,
                    fmt::format(fmt::runtime(line.substr(isFriend ? 1 : 0)), SystemNearby(dice()), 5 + dice() % 80,
                        3 + dice() % 40)});
                ago += std::chrono::minutes(1 + dice() % 5);
            }
            // Comes on top of the pause after the last line told, so 21 to 224 minutes lie between
            // two talks.
            ago += std::chrono::minutes(20 + dice() % 200);
        }
        // The last talk told may go past the limit. Cutting before the reversal drops the oldest
        // lines; afterwards it would drop the newest.
        told.resize(kMessages);
        std::ranges::reverse(told);
        return told;
    }();
    return story;
}

}  // namespace

// Replaces only apostrophes and equals signs, so "a='b" becomes "a&#61;&#039;b". Neither reference
// contains a character that is searched for, so the second pass leaves the work of the first
// alone.
std::string AsSent(std::string written) {
    for (const auto& [character, reference] : {std::pair{'\'', "&#039;"}, std::pair{'=', "&#61;"}}) {
        for (std::size_t place = 0; (place = written.find(character, place)) != std::string::npos; ++place) {
            written.replace(place, 1, reference);
        }
    }
    return written;
}

// The smaller id comes first, so both directions lead to the same chat: 101 and 1 give (1, 101),
// just as 1 and 101 do.
Conversation Between(std::int64_t one, std::int64_t other) { return std::minmax({one, other}); }

// The requests are dated back from FirstMoment(), the chats from DeviceTime() in Tell.
SocialState::SocialState()
    : Buddies{Between(kPlayer, kMarchetti), Between(kPlayer, kPauline), Between(kPlayer, kLindqvist),
          Between(kPlayer, kOkonkwo), Between(kMarchetti, kPauline)}
    , Requests{{11, kLinnea, kPlayer,
                   "Hej granne! Vi bor båda i 4:223. Ska vi vaka över varandras planeter på nätterna?",
                   FirstMoment() - 11234s},
          {12, kPlayer, kRavenna, "A truce between neighbours?", FirstMoment() - 94567s, true}}
    , Ignored{{kPlayer, kTeodora}} {
    Tell(*this, Between(kPlayer, kPauline),
        {{kPauline, 2900min, "Bonjour! Your jump gate is a beauty."},
            {kPlayer, 2880min, "Thank you. It has cost me a whole winter."},
            {kPauline, 95min, "My fleet is back, all of it."},
            {kPauline, 94min, "Coffee? Belle Étoile has the best view."}},
        2);
    Tell(*this, Between(kPlayer, kLindqvist),
        {{kPlayer, 4400min, "Did you see who took the field at 4:221?"}, {kLindqvist, 4390min, "I did. It was me."}},
        0);
    Tell(*this, OfAlliance(kAlliance),
        {{kMarchetti, 2140min, "The new class is active."},
            {kPauline, 2090min, "A tenth more room in every ship, at last."},
            {kMarchetti, 30min, "Teodora is awake at 4:221:2. Keep your fleets moving."}},
        1);
    const Conversation friends = Between(kPlayer, kMarchetti);
    Tell(*this, friends, LongStory(), 0);
    // Has to follow Tell, which sets the player's mark. With nothing unread that is the newest
    // message, so Marchetti has read everything as well.
    ReadUntil[{kMarchetti, friends}] = ReadUntil[{kPlayer, friends}];
}

// One counter serves all chats, so ids follow the order of writing and not the time of the
// messages. The first message creates its chat; ReadUntil stays as it is.
ChatMessage& SocialState::Write(const Conversation& where, std::int64_t from, const std::string& text, Moment time) {
    See(from, time);
    return Chats[where].emplace_back(ChatMessage{++LastId, from, text, time});
}

void SocialState::See(std::int64_t playerId, Moment time) {
    Moment& last = LastSeen[playerId];
    // Chats are not written in order of time: Marchetti's alliance message, 30 minutes old, comes
    // before the long story, whose newest line is 55 minutes old. The later moment has to win.
    last = std::max(last, time);
}

}  // namespace zorna::practice
