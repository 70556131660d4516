#include "practice/lobby/Lobby.h"

#include <fmt/chrono.h>

#include <algorithm>

#include "practice/game/Session.h"

namespace zorna::practice {

namespace {

/// Only web pages are opened. Nothing more is told of these news anywhere, but those without a link are not shown.
constexpr const char* kNoPage = "zrk://lobby";

}  // namespace

std::string AsDate(Moment moment) { return fmt::format("{:%FT%TZ}", fmt::gmtime(moment)); }

LobbyState::LobbyState() {
    Servers = {
        {"practice", "Perseus", "en-GB", 1200, 212, 2, true, true, "balanced", 1000},
        {"cassiopeia", "Kassiopeia", "de-DE", 12, 143, 4, true, true},
        {"orion", "Orion", "en-GB", 2900, 31, 1, false, false, "graveyard"},
    };
    const Moment yesterday = DeviceTime() - std::chrono::hours(20);
    const auto playing = [&](std::int64_t player) { return LobbyAccount{NewId(), kFirstUniverse, player, yesterday}; };
    Add({.Email = "vega@example.org",
        .Password = "Starlight42",
        .TwoFactorCode = "246810",
        .DeviceCode = "13579",
        .Accounts = {playing(kFirstPlayer)}});
    Add({.Email = "nova@example.org",
        .Password = "Starlight42",
        .Accounts = {playing(kFirstPlayer), {NewId(), "cassiopeia"}}});
    Add({.Email = "banned@example.org", .Password = "Starlight42", .IsBanned = true});
    Add({.Email = "marchetti@example.org", .Password = "Starlight42", .Accounts = {playing(kFriend)}});
    Add({.Email = "castor@example.org", .Password = "Starlight42", .Accounts = {playing(kStranger)}});
    Promote(1, "News", Text{"A new universe is open", "Ein neues Universum ist offen"},
        Text{"Kassiopeia began twelve days ago. Fleets fly at speed 4 there, in war as in peace.",
            "Kassiopeia hat vor zwölf Tagen begonnen. Flotten fliegen dort mit Tempo 4, im Krieg wie im Frieden."});
    Promotions.back()["startTime"] = AsDate(DeviceTime() - std::chrono::days(Servers[1].AgeInDays));
    Promote(5, "Sale", Text{"A quarter off all that is precious", "Kostbares ein Viertel günstiger"},
        Text{"The shop sells precious drills, saws and pennants for less. Even better ones cost what they always did.",
            "Der Shop verkauft kostbare Bohrer, Sägen und Wimpel günstiger. Noch bessere kosten so viel wie immer."});
}

void LobbyState::Promote(int priority, const char* category, const Text& title, const Text& text) {
    Promotions.push_back({{"type", "html"}, {"priority", priority},
        {"startTime", AsDate(DeviceTime() - std::chrono::hours(24))}, {"endTime", "2036-01-01T00:00:00Z"},
        {"german", {{"header", title.German}, {"text", text.German}}},
        {"properties", {{"header", title.English}, {"text", text.English},
                           {"image", "promotions/" + std::to_string(Promotions.size())}, {"link", kNoPage},
                           {"category", category}}}});
}

std::string LobbyState::NextId(int number) {
    // A guest sees his own.
    const std::uint64_t mixed = static_cast<std::uint64_t>(number) * 0x9E3779B97F4A7C15;
    return fmt::format("{:08x}-{:04x}-4{:03x}-8{:03x}-{:012x}", mixed >> 32, mixed >> 16 & 0xFFFF, mixed & 0xFFF,
        mixed >> 12 & 0xFFF, mixed >> 8 & 0xFFFF'FFFF'FFFF);
}

LobbyUser& LobbyState::Add(LobbyUser user) {
    user.Id = NewId();
    return Users[user.Id] = std::move(user);
}

LobbyUser* LobbyState::FindByEmail(const std::string& email) {
    const auto user =
        std::ranges::find_if(Users, [&](const auto& entry) { return !email.empty() && entry.second.Email == email; });
    return user != Users.end() ? &user->second : nullptr;
}

}  // namespace zorna::practice
