#include "account/screens/settings/GameServerSettings.h"

#include <variant>

#include "account/screens/settings/JoinedUniverse.h"
#include "account/screens/settings/ServerSettingEntry.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/formatting/Markup.h"

namespace zorna {
namespace {

struct Rule {
    ServerSettingTypes Type;
    /// Whether the rule is on, or its number.
    std::variant<bool, std::int64_t> Value;
};

std::vector<Rule> RulesOf(const StaticSettings& settings) {
    using enum ServerSettingTypes;
    const auto& [general, galaxy, features, alliance, player, debris, fleets] = settings;
    return {
        {AllianceCombatSystem, features.IsUnionFleetsEnabled},
        {MaxGalaxy, std::int64_t(galaxy.MaxGalaxy)},
        {DarkMatterBonus, std::int64_t(general.DarkMatterBonus)},
        {DefenseInDebrisField, debris.DebrisDefense},
        {FleetInDebrisField, debris.DebrisFleet},
        {DeuteriumInDebrisField, debris.HasDeuteriumInDebris},
        {DeuteriumConsumption, std::int64_t(fleets.DeuteriumSave)},
        {DefenderFleetSpeed, std::int64_t(fleets.FleetSpeedHolding)},
        {FleetSpeedPeacefulUnits, std::int64_t(fleets.FleetSpeedPeace)},
        {FleetSpeedWarUnits, std::int64_t(fleets.FleetSpeedWar)},
        {PlanetaryFieldsBonus, std::int64_t(fleets.PlanetFieldBonus)},
        {DevelopmentSpeedFactor, std::int64_t(general.SpeedFactor)},
        {ExplorationSpeedFactor, std::int64_t(general.SpeedFactorResearch)},
        {IgnoreEmptySystems, fleets.IgnoreEmpty},
        {IgnoreInactiveSystems, fleets.IgnoreInactive},
    };
}

}  // namespace

void GameServerSettings::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {"GameSettings.Category.ServerSettings"});
    header.DetailTextField()->Localize("Settings.Server.RulesOf", {NameInText(NameOfJoinedUniverse(*m_users))});
}

void GameServerSettings::OnEnabled() {
    m_staticSettings->Settings.NotNull()
        .Subscribe([this](const std::optional<StaticSettings>& settings) { ShowRules(*settings); })
        .WhileEnabled(this);
}

void GameServerSettings::ShowRules(const StaticSettings& settings) {
    m_enabledServerSettings.clear();
    m_disabledServerSettings.clear();
    for (const auto& [type, value] : RulesOf(settings)) {
        if (const auto* amount = std::get_if<std::int64_t>(&value)) {
            m_enabledServerSettings.append(
                QVariant::fromValue(ServerSettingEntry(type, {QVariant::fromValue(qlonglong(*amount))})));
        } else {
            (std::get<bool>(value) ? m_enabledServerSettings : m_disabledServerSettings)
                .append(QVariant::fromValue(ServerSettingEntry(type)));
        }
    }
    emit Changed();
}

}  // namespace zorna

#include "moc_GameServerSettings.cpp"
