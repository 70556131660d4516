#pragma once

#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

class GalaxyController;
class ModalFactory;
class PlanetModel;
class ResourcesModel;
class SettingsModel;
struct Coordinate;
struct Relocation;
struct SystemAction;
struct SystemObject;

/// Moves the planet that the player looks at to a free position, and takes that back.
class RelocationHelper final : public ToldOperations {
public:
    RelocationHelper(GalaxyController& galaxy, const PlanetModel& planet, const SettingsModel& settings,
        const ResourcesModel& resources, ModalFactory& modals, ToolTipController& toasts)
        : ToldOperations(toasts)
        , m_galaxy(galaxy)
        , m_planet(planet)
        , m_settings(settings)
        , m_resources(resources)
        , m_modals(modals) {}

    /// The move under way to this position; nothing when there is none.
    const Relocation* Awaited(const SystemObject& position) const;
    /// Asks the player and then begins the move, or takes the one back that is under way there. Without a value it was
    /// refused at once.
    Observable<Unit> Move(const SystemObject& position);
    /// What the player should know of the move of the current planet; nothing when there is none.
    std::optional<Localizable> State() const;
    /// The colour of the theme for that.
    const char* Tone() const;

private:
    /// The price of the move; 0 when it is free.
    std::int64_t PriceOf(const SystemAction& move) const;
    void Start(const SystemObject& position, const SystemAction& action);
    void Cancel(const Relocation& relocation, const Coordinate& target);

    GalaxyController& m_galaxy;
    const PlanetModel& m_planet;
    const SettingsModel& m_settings;
    const ResourcesModel& m_resources;
    ModalFactory& m_modals;
};

}  // namespace zorna
