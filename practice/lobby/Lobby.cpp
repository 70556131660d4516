#include "practice/lobby/Lobby.h"

#include <fmt/chrono.h>

#include <algorithm>

namespace zorna::practice {

LobbyState::LobbyState() {
    Servers = {
        {"practice", "Perseus", "en-GB", 40, 812, 4, 2, true, true},
        {"cassiopeia", "Kassiopeia", "de-DE", 12, 1530, 7, 4, true, true},
        {"orion", "Orion", "en-GB", 900, 31, 1, 1, false, false, "graveyard"},
    };
    Add({.Email = "vega@example.org",
        .Password = "Starlight42",
        .TwoFactorCode = "246810",
        .DeviceCode = "13579",
        .Accounts = {{NewId(), "practice", "Commander Vega", "2026-12-20T18:00:00Z", ""}}});
    Add({.Email = "nova@example.org",
        .Password = "Starlight42",
        .Accounts = {{NewId(), "practice", "Nova", "2026-12-21T18:00:00Z", ""},
            {NewId(), "cassiopeia", "Nova", "2026-11-02T08:30:00Z", ""}}});
    Add({.Email = "banned@example.org", .Password = "Starlight42", .IsBanned = true});
    Add({.Email = "marchetti@example.org",
        .Password = "Starlight42",
        .Accounts = {{.Id = NewId(),
            .Server = "practice",
            .Name = "Marchetti",
            .LastPlayed = "2026-12-21T18:00:00Z",
            .PlayerId = 101}}});
    Add({.Email = "castor@example.org",
        .Password = "Starlight42",
        .Accounts = {{.Id = NewId(),
            .Server = "practice",
            .Name = "Castor Vega",
            .LastPlayed = "2026-12-21T18:00:00Z",
            .PlayerId = 116}}});
    Promote(1, "News", Text{"A new universe is open", "Ein neues Universum ist offen"},
        Text{"Kassiopeia has just begun. Fleets fly four times as fast.",
            "Kassiopeia hat gerade begonnen. Flotten fliegen viermal so schnell."});
    Promote(5, "Sale", Text{"Officers for your fleet", "Offiziere für deine Flotte"},
        Text{"Whoever has Dide Zizara can take officers on, speed up what is built and give planets a new skin.",
            "Mit Dide Zizara stellst du Offiziere ein, beschleunigst den Bau und gibst Planeten ein neues Aussehen."});
}

void LobbyState::Promote(int priority, const char* category, const Text& title, const Text& text) {
    const auto yesterday = std::chrono::system_clock::now() - std::chrono::hours(24);
    Promotions.push_back({{"type", "html"}, {"priority", priority},
        {"startTime", fmt::format("{:%FT%TZ}", fmt::gmtime(yesterday))}, {"endTime", "2036-01-01T00:00:00Z"},
        {"german", {{"header", title.German}, {"text", text.German}}},
        {"properties", {{"header", title.English}, {"text", text.English},
                           {"image", "promotions/" + std::to_string(Promotions.size())},
                           {"link", "https://example.org/news"}, {"category", category}}}});
}

std::string LobbyState::NextId(int number) { return fmt::format("00000000-0000-4000-8000-{:012x}", number); }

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
