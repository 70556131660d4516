#include "practice/game/mail/Past.h"

#include <algorithm>

#include "practice/World.h"
#include "practice/game/fleets/Launch.h"
#include "practice/game/mail/Kinds.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

struct PastFlight {
    int Mission;
    Spot To;
    Units Ships;
    int Times = 1;
    Amounts Cargo = {};
};

/// What the player did in one busy day.
const std::vector<PastFlight>& Flights() {
    static const std::vector<PastFlight> flights{
        {kEspionage, {{4, 221, 2}}, {{210, 1}}},
        {kEspionage, {{4, 221, 5}}, {{210, 2}}},
        {kEspionage, {{4, 221, 6}}, {{210, 4}}},
        {kEspionage, {{4, 221, 9}}, {{210, 8}}},
        {kAttack, {{4, 221, 6}}, {{204, 400}, {206, 90}, {202, 60}}},
        {kAttack, {{4, 221, 8}}, {{207, 60}, {203, 80}}},
        {kAttack, {{4, 221, 2}}, {{204, 30}}},
        {kAttack, {{4, 222, 9}}, {{206, 200}, {203, 30}}},
        {kTransport, {{4, 221, 11}}, {{202, 20}}, 2, {{"metal", 30000}}},
        {kTransport, {{4, 221, 4}}, {{203, 30}}, 2, {{"crystal", 60000}, {"deuterium", 9000}}},
        {kHolding, {{4, 221, 11}}, {{206, 50}}},
        {kRecycling, {{4, 221, 5}, "debris"}, {{209, 30}}},
        {kExpedition, {{4, 221, kDeepSpace}}, {{203, 30}, {206, 40}, {210, 1}}, 22},
        {kDiscovery, {{4, 221, 3}}, {}, 11},
        {kColonization, {{4, 221, 3}}, {{208, 1}}},
        {kColonization, {{4, 221, 11}}, {{208, 1}}},
        {kMissiles, {{4, 221, 2}}, {{503, 9}}},
        {kMoonDestruction, {{4, 221, 5}, "moon"}, {{214, 4}}},
    };
    return flights;
}

/// What was written about a day, and what it has left behind in space.
struct Day {
    std::vector<Letter> Letters;
    std::map<Place, Amounts> Debris;
};

Day LiveThrough() {
    World past;
    const auto before = past.Galaxy.Debris;
    past.Mail.HasPast = true;
    past.Player.Record["planetSlots"] = 12;
    for (const PastFlight& flown : Flights()) {
        for (int i = 0; i < flown.Times; ++i) {
            Flight flight{.OwnerId = kFirstPlayer,
                .Mission = flown.Mission,
                .From = {{4, 221, 7}},
                .To = flown.To,
                .Ships = flown.Ships,
                .Cargo = flown.Cargo};
            const bool stays = flown.Mission == kExpedition || flown.Mission == kHolding;
            flight.Schedule(past.Now(), 40min + 7min * i, stays ? 60min : 0min);
            SetOut(past, std::move(flight));
        }
    }
    for (const char* side : {"neutral", "hostile", "friendly"}) {
        OrderFleets(past, {.Side = side, .PlanetId = 3, .Count = 2, .Way = 2h});
    }
    past.LiveUntil(past.Now() + 12h);
    for (const Json& news : OldNews()) {
        past.Mail.Add(news, past.Now());
    }
    std::erase_if(past.Galaxy.Debris, [&](const auto& field) { return before.contains(field.first); });
    return {past.Mail.Letters, past.Galaxy.Debris};
}

const Day& BusyDay() {
    static const Day day = LiveThrough();
    return day;
}

/// Sets the time of a letter, also in a report that names it itself.
void SetTime(Letter& letter, Moment time) {
    letter.Time = time;
    if (letter.Body->contains("time")) {
        Json body = *letter.Body;
        body["time"] = UnixTime(time);
        letter.Body = std::make_shared<const Json>(std::move(body));
    }
}

/// Reports that buddies let the player read.
void Share(Letter& letter, int number) {
    const int category = SharedCategoryOf(letter.Body->at("type"));
    if (category && number % 4 == 0) {
        letter.Category = category;
        letter.SharedBy = {{"id", 101}, {"type", "Player"}, {"name", "Marchetti"}, {"classId", 1},
            {"rankId", "unknown"}, {"status", Json::array()}};
    }
}

}  // namespace

std::vector<Letter> PastLetters() {
    constexpr int kDays = 12;
    const std::vector<Letter>& day = BusyDay().Letters;
    std::vector<Letter> letters;
    const Moment now = DeviceTime();
    for (int ago = kDays; ago > 0; --ago) {
        for (std::size_t i = 0; i < day.size(); ++i) {
            Letter letter = day[i];
            const int number = static_cast<int>(letters.size());
            letter.Id = number + 1;
            SetTime(letter, now - 24h * ago + std::chrono::minutes(i * 5));
            letter.ReadTime = ago > 1 || number % 7 != 0 ? letter.Time + 1h : Moment();
            letter.IsTrashed = number % 17 == 0;
            letter.IsFavourite = number % 29 == 0;
            Share(letter, number);
            letters.push_back(std::move(letter));
        }
    }
    return letters;
}

const std::map<Place, Amounts>& PastDebris() { return BusyDay().Debris; }

}  // namespace zorna::practice
