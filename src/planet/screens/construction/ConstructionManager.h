#pragma once

#include <cstdint>
#include <functional>
#include <string>

namespace zorna {

enum class BuildPage : std::uint8_t;
enum class BuildTypes : std::uint8_t;
enum class MissileTypes;
enum class ShipyardType : std::uint8_t;

class BuildListController;
class ILocalizationProvider;
class IQuestions;
class ModalFactory;
class PlanetModel;
class PlayerModel;
class ResourcesModel;
class TechnologyModel;
class ToolTipController;
struct BuildListCost;
struct BuildListEntry;
struct PlanetTechnology;

/// What the screens of construction share: how much can be built and when, and the questions before a command.
class ConstructionManager {
public:
    /// The most that one order may ask for.
    static constexpr std::int64_t MaxBuildableAmount = 99999;

    ConstructionManager(BuildListController& buildLists, const PlanetModel& planet, const ResourcesModel& resources,
        const TechnologyModel& technologies, const PlayerModel& player, const ILocalizationProvider& texts,
        ModalFactory& modals, ToolTipController& toasts, IQuestions& questions)
        : m_buildLists(buildLists)
        , m_planet(planet)
        , m_resources(resources)
        , m_technologies(technologies)
        , m_player(player)
        , m_texts(texts)
        , m_modals(modals)
        , m_toasts(toasts)
        , m_questions(questions) {}

    /// How long until the planet has what the next level or unit costs, in words. Empty when it has.
    std::string CalculateAvailabilityTime(const PlanetTechnology& technology) const;
    static std::int64_t CalculateSecondsRequiredForResource(
        double neededAmount, double depotAmount, double productionAmountPerHour);

    /// How many units one order can ask for now.
    std::int64_t CalculateMaxBuildAmount(const PlanetTechnology& technology) const;
    std::int64_t GetMissileCountForType(MissileTypes missileType) const;
    bool HasSpaceForTechnology(const PlanetTechnology& technology) const;

    /// Tells the player after an order when it waits behind others.
    void CheckQueueAddedTooltip(BuildTypes types) const;

    // Questions before a command. They are not asked when what they speak of is gone, and close when it goes.
    void ShowAccelerateDialog(const PlanetTechnology& technology, BuildPage buildPage, bool halve,
        std::function<void()> onSuccessAction = {}) const;
    void ShowCancelBuildListEntryDialog(const PlanetTechnology& technology, BuildPage buildPage) const;
    /// Asks the same about an order that the player sees in its queue.
    void ShowCancelBuildListEntryDialog(const BuildListEntry& entry) const;
    void ShowDemolishBuildingDialog(const PlanetTechnology& technology) const;
    /// Offers to buy what is missing. `cost` is the price that the server has just told.
    /// Units are bought for this shipyard.
    void ShowPurchaseTechnologyDialog(
        const BuildListCost& cost, const PlanetTechnology& technology, ShipyardType shipyard) const;
    /// Asks the player before he takes the last field of the planet.
    void CanBuildOrImprove(std::function<void()> onYesPressed) const;

private:
    void AskToCancel(const BuildListEntry& entry, const char* lifeformResearchKey) const;
    std::int64_t FreeRoomInSilo(MissileTypes missileType) const;

    BuildListController& m_buildLists;
    const PlanetModel& m_planet;
    const ResourcesModel& m_resources;
    const TechnologyModel& m_technologies;
    const PlayerModel& m_player;
    const ILocalizationProvider& m_texts;
    ModalFactory& m_modals;
    ToolTipController& m_toasts;
    IQuestions& m_questions;
};

}  // namespace zorna
