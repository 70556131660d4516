#pragma once

#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

enum class MissionTypes : std::uint8_t;
enum class NotPossibleReasonType;
enum class ShipTypes;
enum class SpaceObjectType : std::uint8_t;

class FleetController;
class GalaxyController;
class IPanelControl;
class ModalFactory;
class PlanetController;
class PlayerModel;
class ResourcesModel;
class StaticSettingsModel;
class SystemBrowser;
class TechnologyModel;
struct Coordinate;
struct GalaxyView;
struct GameModel;
struct SystemAction;
struct SystemObject;

/// The fleets, missiles and scans that set off from the galaxy. Each stream ends when the player can go on.
class GalaxyMissions final : public ToldOperations {
public:
    GalaxyMissions(GalaxyController& galaxy, SystemBrowser& browser, FleetController& fleets, PlanetController& planets,
        const TechnologyModel& technologies, const ResourcesModel& resources, const PlayerModel& player,
        const StaticSettingsModel& settings, const GameModel& game, IPanelControl& panels, ModalFactory& modals,
        ToolTipController& toasts);

    /// Opens the choice of ships for this mission.
    Observable<Unit> Plan(const Coordinate& target, SpaceObjectType type, MissionTypes mission);
    Observable<Unit> Spy(const Coordinate& target, SpaceObjectType type);
    /// Whether the planet has a probe to send.
    bool CanSpy() const;
    /// Opens the dialog for missiles, unless the player has gone on meanwhile.
    Observable<Unit> FireMissiles(const Coordinate& target, SpaceObjectType type, const std::string& name);
    Observable<Unit> Harvest(const Coordinate& debris, ShipTypes ship, std::int64_t needed);
    Observable<Unit> Discover(const SystemObject& position);
    /// Why no fleet can be sent to search for life; nothing when one can. Each reason that the server names keeps
    /// fleets from a free position, but only those about such searches from a planet.
    std::optional<Localizable> ObstacleTo(const SystemAction& discovery, bool isFree) const;
    Observable<Unit> Colonise(const SystemObject& position);
    Observable<Unit> ScanPlanet(const Coordinate& planet);
    /// Switches to one of the player's own worlds, and leads to its home screen unless he has left the galaxy
    /// meanwhile.
    Observable<Unit> GoTo(std::int64_t spaceObjectId);

    /// Tells the player the name of a ship of which he sees only the sign.
    void Name(ShipTypes ship);
    /// Says why the server does not allow something.
    Observable<Unit> Explain(NotPossibleReasonType reason);

    // What concerns a whole solar system
    Observable<Unit> Explore(const Coordinate& system);
    bool CanExplore() const;
    Observable<Unit> ScanSystem(const Coordinate& system);
    Observable<Unit> SpySystem(const GalaxyView& system);
    Observable<Unit> DiscoverSystem(const GalaxyView& system);
    /// Why it cannot be done; nothing when it can.
    std::optional<Localizable> ObstacleToSpying(const GalaxyView& system) const;
    std::optional<Localizable> ObstacleToDiscovering(const GalaxyView& system) const;

    bool IsLifeformEnabled() const;
    /// Whether nobody can attack now.
    bool IsAttackBlocked() const;
    /// Whether there is such a ship on the planet.
    bool HasShip(ShipTypes type) const;

private:
    /// Whether the player cannot attack now, which also tells him why.
    bool RefusesAttacks() const;
    Observable<Unit> SendDiscovery(const Coordinate& target);

    GalaxyController& m_galaxy;
    SystemBrowser& m_browser;
    FleetController& m_fleets;
    PlanetController& m_planets;
    const TechnologyModel& m_technologies;
    const ResourcesModel& m_resources;
    const PlayerModel& m_player;
    const StaticSettingsModel& m_settings;
    const GameModel& m_game;
    IPanelControl& m_panels;
    ModalFactory& m_modals;
};

}  // namespace zorna
