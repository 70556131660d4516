#pragma once

#include "fleet/screens/widgets/FleetWidget.h"

namespace zorna {

class FleetModel;
class FleetPresetsModel;
class PlayerModel;
class ResourcesModel;
class StaticSettingsModel;

namespace Widgets {

/// How many of the player's fleets are under way, of how many.
class ActiveFleets final : public WidgetBase {
public:
    ActiveFleets(const FleetModel& fleets, const PlayerModel& player)
        : m_fleets(fleets)
        , m_player(player) {}
    void RefreshWidget() override;

private:
    const FleetModel& m_fleets;
    const PlayerModel& m_player;
};

/// Takes all ships of the planet, and as much as they can carry, out of reach.
class FleetSave final : public FleetWidget {
public:
    FleetSave(const Services& services, const ResourcesModel& resources, const PlayerModel& player,
        const StaticSettingsModel& settings)
        : FleetWidget(services)
        , m_resources(resources)
        , m_player(player)
        , m_settings(settings) {}

private:
    Setup Read(OneTapFleets::Order& order) override;
    bool HasFuelFor(const FleetCheckResult::SpeedResponse& speed) const override;

    const ResourcesModel& m_resources;
    const PlayerModel& m_player;
    const StaticSettingsModel& m_settings;
};

/// Sends one of the player's presets out into deep space.
class SendExpedition final : public FleetWidget {
public:
    SendExpedition(const Services& services, const FleetPresetsModel& presets, const PlayerModel& player)
        : FleetWidget(services)
        , m_presets(presets)
        , m_player(player) {}
    void RefreshWidget() override;

private:
    Setup Read(OneTapFleets::Order& order) override;
    Observable<Unit> Changes() const override;

    const FleetPresetsModel& m_presets;
    const PlayerModel& m_player;
    ReactiveProperty<bool> m_isReadingPresets;
};

}  // namespace Widgets
}  // namespace zorna
