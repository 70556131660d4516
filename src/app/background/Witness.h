#pragma once

#include "core/time/NextEnd.h"

namespace zorna {

class JumpGateController;
class PlanetController;
class PlanetModel;
class PlayerModel;
class SettingsController;
class SettingsModel;
class TechnologyModel;

/// Notices what another device, or the server by itself, has changed. Each refresh brings the records of the player and
/// of the planet; when one of them says something new about what is kept elsewhere, that is read. What no record speaks
/// for is read with the refresh, by `GameSceneBackgroundTaskScheduler`, or by the screen that shows it, `EachMinute`.
class Witness {
public:
    Witness(SignalBus& signalBus, const PlayerModel& player, const PlanetModel& planet, const SettingsModel& settings,
        SettingsController& settingsOperations, TechnologyModel& technologies, PlanetController& planets,
        JumpGateController& gates);

private:
    void ReadSettings(SettingsController& operations);

    /// Asks for the settings until they could be read.
    NextEnd m_oldSettings;
    Subscription m_reading;
    Lifetime m_lifetime;
};

}  // namespace zorna
