#pragma once

#include "galaxy/screens/slot/SlotPage.h"

namespace zorna {

enum class MissionTypes : std::uint8_t;

class FleetPresetsModel;
class GalaxyController;
class GalaxyMissions;
class IConfigurationProvider;
class IExpeditions;
class PeopleActions;
class PlayerModel;
class RelocationHelper;
class StaticSettingsModel;
class Strangers;
struct Occupier;
struct SystemAction;
struct SystemObject;

/// What there is at a position and what the player can do there now.
class SlotPages final {
public:
    SlotPages(const GalaxyController& galaxy, GalaxyMissions& missions, RelocationHelper& relocations,
        PeopleActions& people, const Strangers& strangers, IExpeditions& expeditions, const PlayerModel& player,
        const FleetPresetsModel& presets, const StaticSettingsModel& settings, const IConfigurationProvider& app);

    /// The pages of a position. The first one is for what lies there.
    std::vector<SlotPart> PartsOf(const SystemObject& position) const;
    SlotPage Of(const SystemObject& position, SlotPart part) const;

    /// Whether the introduction asks for a flight that can go to this position.
    bool IsAskedFor(const SystemObject& position) const;

    /// Whether there is a debris field that is worth a fleet. One that is too small to be seen is not.
    bool HasDebris(const SystemObject& position) const;

private:
    SlotPage World(const SystemObject& position, SpaceObjectType type) const;
    void AddOwn(SlotPage& page, const SpaceObject& target) const;
    bool IsFriend(const Occupier& occupier) const;
    void AddForeign(SlotPage& page, const SystemObject& position, const SpaceObject& target) const;
    SlotPage Debris(const SystemObject& position) const;
    SlotPage Player(const SystemObject& position) const;
    SlotPage Free(const SystemObject& position) const;
    SlotPage Space(const SystemObject& position) const;

    SlotCommand Plan(const SpaceObject& target, MissionTypes mission) const;
    /// Without a probe on the planet, the button rests and the notice says why.
    void OfferToSpy(SlotPage& page, const SpaceObject& target) const;
    /// The server's offer as a command; one that it does not allow now only says why.
    SlotCommand Offer(const SystemAction& action, SlotCommand command) const;
    std::optional<SlotCommand> Discovery(const SystemObject& position) const;

    const GalaxyController& m_galaxy;
    GalaxyMissions& m_missions;
    RelocationHelper& m_relocations;
    PeopleActions& m_people;
    const Strangers& m_strangers;
    IExpeditions& m_expeditions;
    const PlayerModel& m_player;
    const FleetPresetsModel& m_presets;
    const StaticSettingsModel& m_settings;
    const IConfigurationProvider& m_app;
};

}  // namespace zorna
