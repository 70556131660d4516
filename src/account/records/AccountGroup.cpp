#include "account/records/AccountGroup.h"

#include "core/collections/Texts.h"
#include "core/formatting/Culture.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"
#include "core/time/ServerDateTime.h"

namespace zorna {
namespace {

/// An address below which others are resolved.
struct FolderAddress {
    static bool Read(JsonNode node, std::optional<std::string>& address) {
        if (!JsonForm<std::optional<std::string>>::Read(node, address)) {
            return false;
        }
        if (address && !address->ends_with('/')) {
            *address += '/';
        }
        return true;
    }
    static void Write(JsonWriter& writer, const std::optional<std::string>& address) {
        JsonForm<std::optional<std::string>>::Write(writer, address);
    }
};

}  // namespace

template <>
const RecordTable& Wire<GroupInfo>() {
    static const RecordTable table =
        TableFor<GroupInfo>({{"total", &GroupInfo::Total}, {"online", &GroupInfo::Online}});
    return table;
}

template <>
const RecordTable& Wire<ServerSettings>() {
    static const RecordTable table = TableFor<ServerSettings>({
        {"aks", &ServerSettings::Aks},
        {"wreckField", &ServerSettings::WreckField},
        {"serverLabel", &ServerSettings::ServerLabel},
        {"economySpeed", &ServerSettings::EconomySpeed},
        {"planetFields", &ServerSettings::PlanetFields},
        {"universeSize", &ServerSettings::UniverseSize},
        {"fleetSpeedWar", &ServerSettings::FleetSpeedWar},
        {"serverCategory", &ServerSettings::ServerCategory},
        {"fleetSpeedHolding", &ServerSettings::FleetSpeedHolding},
        {"fleetSpeedPeaceful", &ServerSettings::FleetSpeedPeaceful},
        {"espionageProbeRaids", &ServerSettings::EspionageProbeRaids},
        {"premiumValidationGift", &ServerSettings::PremiumValidationGift},
        {"debrisFieldFactorShips", &ServerSettings::DebrisFieldFactorShips},
        {"researchDurationDivisor", &ServerSettings::ResearchDurationDivisor},
        {"debrisFieldFactorDefence", &ServerSettings::DebrisFieldFactorDefence},
    });
    return table;
}

template <>
const RecordTable& Wire<AccountGroup::Api>() {
    static const RecordTable table =
        TableFor<AccountGroup::Api>({{"baseUri", &AccountGroup::Api::BaseUrl, FolderAddress()}});
    return table;
}

template <>
const RecordTable& Wire<AccountGroup>() {
    static const RecordTable table = TableFor<AccountGroup>({
        {"accountGroup", &AccountGroup::Group},
        {"accountCreation", &AccountGroup::AccountCreation},
        {"name", &AccountGroup::Name, OneLine()},
        {"locale", &AccountGroup::Locale},
        {"startDate", &AccountGroup::StartDate},
        {"endDate", &AccountGroup::EndDate, SkipNull()},
        {"players", &AccountGroup::Players},
        {"preferred", &AccountGroup::Preferred},
        {"settings", &AccountGroup::Settings},
        {"gameId", &AccountGroup::GameId},
        {"gameEnvironmentId", &AccountGroup::GameEnvironmentId},
        {"multiLanguage", &AccountGroup::MultiLanguage},
        {"api", &AccountGroup::GameApi},
    });
    return table;
}

std::int64_t AccountGroup::Age() const {
    return std::chrono::duration_cast<std::chrono::days>(ServerDateTime::UtcNow() - StartDate).count();
}

std::string AccountGroup::Language() const { return GetRegionFromLocale(Locale); }

std::string AccountGroup::GetLanguageWithFallback(std::string_view fallback) const {
    std::string language = Language();
    return IsBlank(language) ? std::string(fallback) : language;
}

std::string AccountGroup::ServerCategory() const {
    return Settings && !IsBlank(Settings->ServerCategory) ? Settings->ServerCategory : "";
}

bool AccountGroup::AccountCreationAllowed() const {
    const TimePoint now = ServerDateTime::UtcNow();
    const bool hasEnd = EndDate > TimePoint();
    return AccountCreation && StartDate <= now && (!hasEnd || EndDate >= now) &&
           ToLower(ServerCategory()) != "graveyard";
}

}  // namespace zorna
