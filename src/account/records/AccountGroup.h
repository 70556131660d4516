#pragma once

#include "core/json/WhatFits.h"
#include "core/time/Clock.h"

namespace zorna {

/// How many players a server has.
struct GroupInfo {
    std::int64_t Total = 0;
    std::int64_t Online = 0;
    bool operator==(const GroupInfo&) const = default;
};
template <>
struct JsonForm<GroupInfo> : WhatFits<GroupInfo> {};

/// The rules of a server, as the lobby lists them.
struct ServerSettings {
    std::int64_t Aks = 0;
    std::int64_t WreckField = 0;
    std::string ServerLabel;
    std::int64_t EconomySpeed = 0;
    std::int64_t PlanetFields = 0;
    std::int64_t UniverseSize = 0;
    std::int64_t FleetSpeedWar = 0;
    std::string ServerCategory;
    std::int64_t FleetSpeedHolding = 0;
    std::int64_t FleetSpeedPeaceful = 0;
    std::int64_t EspionageProbeRaids = 0;
    std::int64_t PremiumValidationGift = 0;
    std::int64_t DebrisFieldFactorShips = 0;
    std::int64_t ResearchDurationDivisor = 0;
    std::int64_t DebrisFieldFactorDefence = 0;
    bool operator==(const ServerSettings&) const = default;
};
template <>
const RecordTable& Wire<ServerSettings>();
template <>
struct JsonForm<ServerSettings> : WhatFits<ServerSettings> {};

/// One server of the game, which players call a universe.
struct AccountGroup {
    /// The address at which the game server answers. It always ends with "/".
    struct Api {
        std::optional<std::string> BaseUrl;
        bool operator==(const Api&) const = default;
    };

    /// The key by which game accounts name the server.
    std::string Group;
    bool AccountCreation = false;
    std::string Name;
    /// The language and country of the server, such as "de-DE".
    std::string Locale;
    TimePoint StartDate;
    /// When the server closes; a time in the distant past while no end is planned.
    TimePoint EndDate;
    std::optional<GroupInfo> Players;
    /// The lobby recommends the server.
    bool Preferred = false;
    std::optional<ServerSettings> Settings;
    std::string GameId;
    std::string GameEnvironmentId;
    bool MultiLanguage = false;
    std::optional<Api> GameApi;

    std::optional<std::string> BaseUrl() const { return GameApi ? GameApi->BaseUrl : std::nullopt; }
    /// For how many whole days the server has been open.
    std::int64_t Age() const;
    /// "DE" of "de-DE"; empty for a locale of another form.
    std::string Language() const;
    std::string GetLanguageWithFallback(std::string_view fallback) const;
    std::int64_t OnlinePlayerCount() const { return Players ? Players->Online : 0; }
    std::string ServerCategory() const;
    bool AccountCreationAllowed() const;
    bool operator==(const AccountGroup&) const = default;
};
template <>
const RecordTable& Wire<AccountGroup::Api>();
template <>
const RecordTable& Wire<AccountGroup>();
/// The list of all servers is the only way into the game.
template <>
struct JsonForm<AccountGroup> : WhatFits<AccountGroup> {};

using AccountGroups = std::vector<AccountGroup>;

}  // namespace zorna
