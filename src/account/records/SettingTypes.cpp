#include "account/records/SettingTypes.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<ServerSettingTypes>() {
    using enum ServerSettingTypes;
    static const EnumTable table(AllianceCombatSystem,
        {
            {AllianceCombatSystem, "AllianceCombatSystem",
                {.locaKey = "LOCA_SERVER_SETTINGS_ACS_ACTIVED", .sprite = "acs_active"}},
            {MaxGalaxy, "MaxGalaxy", {.locaKey = "LOCA_SERVER_SETTINGS_GALAXY_COUNT", .sprite = "number_galaxies"}},
            {DarkMatterBonus, "DarkMatterBonus",
                {.locaKey = "LOCA_SERVER_SETTINGS_DARKMATTER_BONUS", .sprite = "darkmatter_bonus"}},
            {DefenseInDebrisField, "DefenseInDebrisField",
                {.locaKey = "LOCA_SERVER_SETTINGS_DEBRIS_DEFENSE", .sprite = "defense_to_debris"}},
            {FleetInDebrisField, "FleetInDebrisField",
                {.locaKey = "LOCA_SERVER_SETTINGS_DEBRIS_FLEET", .sprite = "fleet_to_debris"}},
            {DeuteriumInDebrisField, "DeuteriumInDebrisField",
                {.locaKey = "LOCA_SERVER_SETTINGS_DEBRIS_DEUTERIUM_ACTIVATED", .sprite = "deuterium_in_debris"}},
            {DeuteriumConsumption, "DeuteriumConsumption",
                {.locaKey = "LOCA_SERVER_SETTINGS_DEUTERIUM_SAVE_FACTOR", .sprite = "deuterium_save_factor"}},
            {DefenderFleetSpeed, "DefenderFleetSpeed",
                {.locaKey = "LOCA_SERVER_SETTINGS_FLEETSPEED_HOLDING", .sprite = "fleetspeed_holding"}},
            {FleetSpeedPeacefulUnits, "FleetSpeedPeacefulUnits",
                {.locaKey = "LOCA_SERVER_SETTINGS_FLEETSPEED_PEACEFUL", .sprite = "fleetspeed_peaceful"}},
            {FleetSpeedWarUnits, "FleetSpeedWarUnits",
                {.locaKey = "LOCA_SERVER_SETTINGS_FLEETSPEED_WAR", .sprite = "fleetspeed_war"}},
            {PlanetaryFieldsBonus, "PlanetaryFieldsBonus",
                {.locaKey = "LOCA_SERVER_SETTINGS_PLANETFIELDS", .sprite = "planetfield_bonus"}},
            {DevelopmentSpeedFactor, "DevelopmentSpeedFactor",
                {.locaKey = "LOCA_SERVER_SETTINGS_SERVERSPEED", .sprite = "speedfactor"}},
            {ExplorationSpeedFactor, "ExplorationSpeedFactor",
                {.locaKey = "LOCA_SERVER_SETTINGS_SERVERSPEED_RESEARCH", .sprite = "speedfactor_research"}},
            {IgnoreEmptySystems, "IgnoreEmptySystems",
                {.locaKey = "LOCA_SERVER_SETTINGS_IGNORE_EMPTY", .sprite = "ignore_empty"}},
            {IgnoreInactiveSystems, "IgnoreInactiveSystems",
                {.locaKey = "LOCA_SERVER_SETTINGS_IGNORE_INACTIVE", .sprite = "ignore_inactive"}},
        });
    return table;
}

}  // namespace zorna
