#include "practice/lobby/Lobby.h"

#include <fmt/format.h>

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
    Promote(1, "News", "A new universe opens", "Kassiopeia starts today. Fleets fly four times as fast.");
    Promote(5, "Sale", "Twice the dark matter",
        "Until Sunday every package holds twice as much. Officers, boosts and skins have never been closer.");
}

void LobbyState::Promote(int priority, const char* category, const std::string& title, const std::string& text) {
    Promotions.push_back({{"type", "html"}, {"priority", priority}, {"startTime", "2026-01-01T00:00:00Z"},
        {"endTime", "2036-01-01T00:00:00Z"},
        {"properties", {{"header", title}, {"text", text}, {"image", "promotions/" + std::to_string(Promotions.size())},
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
