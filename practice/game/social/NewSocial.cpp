#include <fmt/format.h>

#include <algorithm>

#include "practice/game/Social.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

constexpr std::int64_t kPlayer = 1;
constexpr std::int64_t kMarchetti = 101;
constexpr std::int64_t kPauline = 102;
constexpr std::int64_t kLindqvist = 103;
constexpr std::int64_t kOkonkwo = 104;
constexpr std::int64_t kTeodora = 105;
constexpr std::int64_t kRavenna = 106;
constexpr std::int64_t kLinnea = 108;
constexpr std::int64_t kAlliance = 7;

struct Line {
    std::int64_t From;
    std::chrono::minutes Ago;
    const char* Text;
};

void Tell(SocialState& social, const Conversation& where, const std::vector<Line>& lines, std::size_t unread) {
    const Moment now = DeviceTime();
    for (const auto& [from, ago, text] : lines) {
        social.Write(where, from, text, now - ago);
    }
    const auto& chat = social.Chats.at(where);
    social.ReadUntil[{kPlayer, where}] = chat.at(chat.size() - unread - 1).Id;
}

/// Fills a conversation with the messages of years.
void TellLongStory(SocialState& social) {
    constexpr int kMessages = 3000;
    constexpr const char* kSayings[] = {"The convoy is home.", "Shall we meet at the gate?", "I have crystal to spare.",
        "Watch the second moon tonight.", "Good hunting!", "My probes saw nothing.", "Let us build one more yard."};
    const Conversation where = Between(kPlayer, kMarchetti);
    const Moment now = DeviceTime();
    for (int i = 0; i < kMessages; ++i) {
        social.Write(where, i % 3 == 0 ? kPlayer : kMarchetti, fmt::format("{} ({})", kSayings[i % 7], i + 1),
            now - (kMessages - i) * 37min);
    }
    social.ReadUntil[{kPlayer, where}] = social.ReadUntil[{kMarchetti, where}] = social.Chats.at(where).back().Id;
}

}  // namespace

std::string AsSent(std::string written) {
    for (const auto& [character, reference] : {std::pair{'\'', "&#039;"}, std::pair{'=', "&#61;"}}) {
        for (std::size_t place = 0; (place = written.find(character, place)) != std::string::npos; ++place) {
            written.replace(place, 1, reference);
        }
    }
    return written;
}

Conversation Between(std::int64_t one, std::int64_t other) { return std::minmax({one, other}); }

SocialState::SocialState()
    : Buddies{Between(kPlayer, kMarchetti), Between(kPlayer, kPauline), Between(kPlayer, kLindqvist),
          Between(kPlayer, kOkonkwo), Between(kMarchetti, kPauline)}
    , Requests{{11, kLinnea, kPlayer,
                   "We met at the debris of 2:84. Shall we watch over each other's planets at night?",
                   DeviceTime() - 3h},
          {12, kPlayer, kRavenna, "A truce between neighbours?", DeviceTime() - 26h, true}}
    , Ignored{{kPlayer, kTeodora}} {
    Tell(*this, Between(kPlayer, kPauline),
        {{kPauline, 2900min, "Bonjour! Your jump gate is a beauty."}, {kPlayer, 2880min, "Thank you. Use it well."},
            {kPauline, 95min, "My fleet is back, all of it."}, {kPauline, 94min, "Coffee on Lantern?"}},
        2);
    Tell(*this, Between(kPlayer, kLindqvist),
        {{kPlayer, 4400min, "Did you see who took the field at 4:221?"}, {kLindqvist, 4390min, "I did. It was me."}},
        0);
    Tell(*this, OfAlliance(kAlliance),
        {{kMarchetti, 700min, "The new class is active."}, {kPauline, 650min, "Faster trades at last."},
            {kMarchetti, 30min, "Red alert at 4:221:2, keep your fleets moving."}},
        1);
    TellLongStory(*this);
}

ChatMessage& SocialState::Write(const Conversation& where, std::int64_t from, const std::string& text, Moment time) {
    return Chats[where].emplace_back(ChatMessage{++LastId, from, text, time});
}

}  // namespace zorna::practice
