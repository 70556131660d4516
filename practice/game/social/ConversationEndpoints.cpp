/*
 * Serves the player's conversations, with one other player or with his alliance, and lets
 * characters whom no person plays write back. A conversation is a pair of ids: 0 in the first
 * place marks an alliance, whose id is then in the second. WhereOf turns the type and id in a path
 * into this pair, which is the key of both the chats and the read marks. Sending checks the text
 * and the limits, stores the message and then arranges a reply. Unread messages are worked out
 * from the read mark at each call.
 */
#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/game/social/Presence.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

constexpr std::int64_t kMostInFiveMinutes = 30;

bool IsOfAlliance(const Conversation& where) { return where.first == 0; }

// Gives 0 for a player without an alliance, whose record holds no object there.
std::int64_t AllianceOf(const World& world) {
    const Json& alliance = world.Player.Record.at("alliance");
    return alliance.is_object() ? alliance.at("id").get<std::int64_t>() : 0;
}

bool TakesPart(const World& world, const Conversation& where) {
    // An alliance chat is tied to the alliance the player is in now, so after leaving he no longer
    // has it in his list.
    return IsOfAlliance(where) ? where.second == AllianceOf(world)
                               : where.first == world.Player.Id() || where.second == world.Player.Id();
}

/// The id of a conversation for the player; with one other player, it is that one's.
std::int64_t IdOf(const World& world, const Conversation& where) {
    // For the pair 3 and 7, player 3 gets 7 and player 7 gets 3.
    return where.first == world.Player.Id() || IsOfAlliance(where) ? where.second : where.first;
}

Json SenderOf(const World& world, std::int64_t playerId) {
    Json sender = FaceOf(world, playerId);
    sender["type"] = "direct";
    return sender;
}

Json ToJson(const World& world, const ChatMessage& message) {
    return {{"id", message.Id}, {"from", SenderOf(world, message.From)}, {"text", AsSent(message.Text)},
        {"timestamp", UnixTime(message.Time)}, {"actions", {"report"}}};
}

/// A conversation without its messages; what is not there is null.
struct Head {
    // Json instead of numbers, so that an id that is not there goes out as null without a case of
    // its own.
    Json FirstMessage, FirstUnread, LatestMessage;
    std::int64_t Unread = 0;
};

Head HeadOf(const World& world, const Conversation& where) {
    Head head;
    const auto chat = world.Social.Chats.find(where);
    // A chat can exist without messages, since GetMessages and PostMessageReport look theirs up
    // with [], which adds an empty one. The calls of front() and back() below depend on this test.
    if (chat == world.Social.Chats.end() || chat->second.empty()) {
        return head;
    }
    const auto& messages = chat->second;
    const auto read = world.Social.ReadUntil.find({world.Player.Id(), where});
    // Without a read mark the count starts from 0, so every message from others is unread.
    const std::int64_t until = read == world.Social.ReadUntil.end() ? 0 : read->second;
    // The player's own messages do not count as unread. With messages 1 to 5, a mark at 2 and
    // message 3 his own, the first unread one is 4 and the count below is 2.
    const auto unread = std::ranges::find_if(
        messages, [&](const ChatMessage& each) { return each.Id > until && each.From != world.Player.Id(); });
    head.FirstMessage = messages.front().Id;
    head.LatestMessage = messages.back().Id;
    // Starts at the first unread message and no longer compares with the mark, which relies on ids
    // that rise along the list.
    head.Unread =
        std::count_if(unread, messages.end(), [&](const ChatMessage& each) { return each.From != world.Player.Id(); });
    if (unread != messages.end()) {
        head.FirstUnread = unread->Id;
    }
    return head;
}

// Also works where nobody has written yet: the message ids are null, the count is 0 and
// latestMessage is left out.
Json RecordOf(const World& world, const Conversation& where) {
    const Head head = HeadOf(world, where);
    Json record{{"id", IdOf(world, where)}, {"type", IsOfAlliance(where) ? "alliance" : "direct"},
        {"unread", head.Unread}, {"firstMessageId", head.FirstMessage}, {"firstUnreadMessageId", head.FirstUnread},
        {"actions", {"message"}}};
    if (!head.LatestMessage.is_null()) {
        record["latestMessage"] = ToJson(world, world.Social.Chats.at(where).back());
    }
    if (IsOfAlliance(where)) {
        record["alliance"] = world.Player.Record.at("alliance");
    } else {
        record["player"] = FaceOf(world, IdOf(world, where));
    }
    return record;
}

/// The player's conversations, the newest first.
std::vector<Conversation> ConversationsOf(const World& world) {
    std::vector<Conversation> own;
    for (const auto& [where, messages] : world.Social.Chats) {
        // Leaving out empty chats is more than tidiness: the sort below calls back() on each one
        // that is kept.
        if (!messages.empty() && TakesPart(world, where)) {
            own.push_back(where);
        }
    }
    std::ranges::sort(
        own, std::greater(), [&](const Conversation& where) { return world.Social.Chats.at(where).back().Time; });
    return own;
}

Answer GetConversations(const Request&, World& world) {
    Json all = Json::array();
    for (const Conversation& where : ConversationsOf(world)) {
        all.push_back(RecordOf(world, where));
    }
    return {200, all};
}

Answer GetStatistics(const Request&, World& world) {
    Json all = Json::array();
    for (const Conversation& where : ConversationsOf(world)) {
        all.push_back({{"id", IdOf(world, where)}, {"unread", HeadOf(world, where).Unread},
            {"type", IsOfAlliance(where) ? "alliance" : "direct"}});
    }
    return {200, all};
}

Conversation WhereOf(const Request& request, const World& world) {
    const std::int64_t id = std::stoll(request.Captures[1]);
    // Whatever is not called alliance is taken as a conversation with one player.
    if (request.Captures[0] == "alliance") {
        if (id != AllianceOf(world)) {
            throw Refusal{409, {"PLAYER_NOT_IN_ALLIANCE"}};
        }
        return OfAlliance(id);
    }
    // The player's own id passes without a lookup, so such a conversation can be read, while
    // RequireWritable refuses to write in it.
    if (id != world.Player.Id() && !world.Galaxy.FindPlayer(id)) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "player"}}};
    }
    return Between(id, world.Player.Id());
}

Answer GetConversation(const Request& request, World& world) { return {200, RecordOf(world, WhereOf(request, world))}; }

/// As many messages as a request asks for, from an offset to a known message on; fewer at both ends.
Answer GetMessages(const Request& request, World& world) {
    const Conversation where = WhereOf(request, world);
    const auto& messages = world.Social.Chats[where];
    const auto number = [&](const char* name) { return std::int64_t{std::stoll(request.Parameter(name))}; };
    // The search needs messages sorted by id. An id that is not there leads to the next higher
    // one, or to the end.
    const auto known = std::ranges::lower_bound(messages, number("messageId"), {}, &ChatMessage::Id);
    const std::int64_t from = known - messages.begin() + number("offset");
    const auto size = static_cast<std::int64_t>(messages.size());
    Json page = Json::array();
    // With the known message at index 10, an offset of -5 and a limit of 20, the page covers
    // indexes 5 to 24. With the message at index 2 it would start at -3 and covers 0 to 16: what
    // lies before the beginning still counts towards the limit.
    for (std::int64_t i = std::max<std::int64_t>(from, 0); i < std::min(from + number("limit"), size); ++i) {
        page.push_back(ToJson(world, messages[i]));
    }
    const Head head = HeadOf(world, where);
    return {200, {{"firstMessageId", head.FirstMessage}, {"firstUnreadMessageId", head.FirstUnread},
                     {"latestMessageId", head.LatestMessage}, {"results", page}}};
}

// Counts the player's own messages of the last five minutes that also fit the condition. It walks
// each chat from the end and stops at the first message that is too old, so it needs messages in
// the order of their time.
std::int64_t CountRecent(const World& world, const std::function<bool(const Conversation&, const ChatMessage&)>& fits) {
    std::int64_t count = 0;
    for (const auto& [where, messages] : world.Social.Chats) {
        for (auto message = messages.rbegin(); message != messages.rend() && message->Time > world.Now() - 5min;
            ++message) {
            count += message->From == world.Player.Id() && fits(where, *message) ? 1 : 0;
        }
    }
    return count;
}

// Returns quietly when the player may write and throws otherwise. Whom he writes to is checked
// before how much he has written, so a message to an admin gives 403 even when a limit is reached
// as well.
void RequireWritable(const World& world, const Conversation& where, const std::string& text) {
    const std::int64_t to = IdOf(world, where);
    // Stays null for an alliance. The ignore check below tests it too, so that the id of an
    // alliance is not taken for that of an ignored player.
    const Neighbour* other = IsOfAlliance(where) ? nullptr : world.Galaxy.FindPlayer(to);
    if (other && other->Is("admin")) {
        throw Refusal{403, {"CONVERSATION_MESSAGE_ADMIN"}};
    }
    const char* obstacle =
        to == world.Player.Id() && !IsOfAlliance(where) ? "CONVERSATION_MESSAGE_SELF_MESSAGE"
        : world.Social.Ignored.contains({world.Player.Id(), to}) && other
            ? "IGNORED_TARGET_PLAYER"
            : nullptr;
    if (obstacle) {
        throw Refusal{409, {obstacle}};
    }
    // Repeating a text in the same conversation does not count here. Three copies elsewhere within
    // five minutes, even in a single chat, are enough to refuse the next one.
    const auto isSameElsewhere = [&](const Conversation& each, const ChatMessage& message) {
        return each != where && message.Text == text;
    };
    // The new message is not stored yet, so 30 recent ones mean that the 31st is refused.
    const char* limit =
        CountRecent(world, [](const auto&, const auto&) { return true; }) >= kMostInFiveMinutes
            ? "TOO_MANY_MESSAGES_IN_5MIN"
        : CountRecent(world, isSameElsewhere) >= 3
            ? "SAME_MESSAGE_TO_DIFFERENT_RECIPIENTS_IN_5MIN"
            : nullptr;
    if (limit) {
        throw Refusal{429, {limit}};
    }
}

/// What somebody answers to whatever he is asked.
const std::vector<std::string>& RepliesIn(const std::string& language) {
    // Each list needs at least one entry, because Reply divides by its size to choose one.
    static const std::map<std::string, std::vector<std::string>> replies{
        {"en", {"Good to hear from you! My fleet is just landing, I will write more tonight.",
                   "Let me sleep on it. I am better at thinking in the morning.",
                   "You are the second one today who writes that.", "Maybe. Ask me again when my ships are home.",
                   "I am at work and only look in for a minute. Later!", "Understood. Until then, fly safely."}},
        {"de",
            {"Schön, von dir zu hören! Meine Flotte landet gerade, heute Abend schreibe ich mehr.",
                "Lass mich eine Nacht darüber schlafen.", "Du bist heute schon der Zweite, der mir das schreibt.",
                "Vielleicht. Frag mich noch einmal, wenn meine Schiffe zu Hause sind.",
                "Ich bin bei der Arbeit und schaue nur kurz herein. Bis später!", "Verstanden. Bis dahin guten Flug!"}},
        {"it", {"Che piacere sentirti! La mia flotta sta atterrando, stasera ti scrivo di più.",
                   "Ci dormo sopra e ti dico.", "Forse. Chiedimelo di nuovo quando le mie navi saranno a casa.",
                   "Sono al lavoro, a più tardi!"}},
        {"fr",
            {"Content de te lire ! Ma flotte atterrit, je t'écris plus longuement ce soir.",
                "La nuit porte conseil. Je te réponds demain.",
                "Peut-être. Redemande-moi quand mes vaisseaux seront rentrés.", "Je suis au travail, à plus tard !"}},
        {"es", {"¡Qué bien saber de ti! Mi flota está aterrizando, esta noche te escribo más.",
                   "Déjame consultarlo con la almohada.", "Quizás. Pregúntame otra vez cuando mis naves estén en casa.",
                   "Estoy en el trabajo. ¡Hasta luego!"}},
        {"se", {"Kul att höra av dig! Min flotta landar just nu, jag skriver mer ikväll.", "Låt mig sova på saken.",
                   "Kanske. Fråga mig igen när mina skepp är hemma.", "Jag är på jobbet, vi hörs senare!"}},
    };
    // A language without replies of its own falls back to English. Either way the reference points
    // into the static map and stays valid after the call.
    const auto found = replies.find(language);
    return found == replies.end() ? replies.at("en") : found->second;
}

/// Lets somebody answer whom no person plays, and who has been there lately. Whoever has always written in English
/// goes on so, others write in their own language.
void Reply(World& world, const Conversation& where) {
    const std::int64_t self = world.Player.Id();
    const auto asked = IsOfAlliance(where) ? MembersOf(world, where.second) : std::vector{IdOf(world, where)};
    // One character at most answers, even in an alliance: the first in the list who fits. If
    // nobody does, the message stays without a reply.
    const auto answering = std::ranges::find_if(asked, [&](std::int64_t player) {
        return player != self && !world.Others.contains(player) && AwayFor(world, player) < 24h;
    });
    if (answering == asked.end()) {
        return;
    }
    const std::int64_t other = *answering;
    const Neighbour* neighbour = world.Galaxy.FindPlayer(other);
    // Relies on PostMessage, which stores the player's message before it calls Reply, so the chat
    // exists and has a first message.
    const auto& said = world.Social.Chats.at(where);
    const auto& replies = RepliesIn(said.front().Time < FirstMoment() ? "en" : neighbour->Language);
    // The choice follows from the id and the number of messages that the player has sent here, so
    // the replies take turns. For id 8 and six replies, the first message gets index (8 + 1) % 6 =
    // 3 and the second index 4.
    const std::string text =
        replies[(other + std::ranges::count(said, self, &ChatMessage::From)) % std::ssize(replies)];
    // Captures copies, because the local values are gone when the timer fires, and writes to the
    // world that is handed in then.
    world.After(8s, [=](World& later) { later.Social.Write(where, other, text, later.Now()); });
}

Answer PostMessage(const Request& request, World& world) {
    const Conversation where = WhereOf(request, world);
    const std::string text = request.Content().at("text");
    // A text of nothing but spaces, line breaks and tabs counts as empty.
    if (text.find_first_not_of(" \n\t") == std::string::npos) {
        throw Refusal{400, {"INPUT_VALIDATION_FAILURE"}};
    }
    // Has to come before the message is stored, since the limits count what is in the chats.
    RequireWritable(world, where, text);
    const std::int64_t id = world.Social.Write(where, world.Player.Id(), text, world.Now()).Id;
    Reply(world, where);
    return {201, {{"messageId", id}}};
}

Answer PostMessageReport(const Request& request, World& world) {
    const auto& messages = world.Social.Chats[WhereOf(request, world)];
    // The message must be in the conversation that the path names; the id of one from another chat
    // gives 404.
    if (!std::ranges::count(messages, std::stoll(request.Captures[2]), &ChatMessage::Id)) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "message"}}};
    }
    return {204};
}

Answer PutReadUntil(const Request& request, World& world) {
    const Conversation where = WhereOf(request, world);
    // A mark that is not there yet starts at 0. Taking the larger value keeps it from going back:
    // with a mark at 12, a late call with 9 leaves it at 12.
    std::int64_t& until = world.Social.ReadUntil[{world.Player.Id(), where}];
    until = std::max(until, request.Content().at("lastReadMessageId").get<std::int64_t>());
    return {204};
}

}  // namespace

std::vector<Endpoint> ConversationEndpoints() {
    return {
        {"GET", "player/me/conversations", GetConversations},
        {"GET", "player/me/conversations/stats", GetStatistics},
        {"GET", "player/me/conversations/{}/{}", GetConversation},
        {"GET", "player/me/conversations/{}/{}/messages", GetMessages},
        {"POST", "player/me/conversations/{}/{}/messages", PostMessage},
        {"POST", "player/me/conversations/{}/{}/messages/{}/report", PostMessageReport},
        {"PUT", "player/me/conversations/{}/{}/readUntil", PutReadUntil},
    };
}

}  // namespace zorna::practice
