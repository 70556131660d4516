#pragma once

#include <functional>
#include <string>

#include "core/enums/BuildLists.h"
#include "core/enums/Technologies.h"
#include "core/enums/Units.h"

namespace zorna {

class BuildListController;
class IConstructionDialogs;
class ILocalizationProvider;
class IQuestions;
class PlanetModel;
class ResourcesModel;
class TechnologyModel;
struct BuildListCost;
struct PlanetTechnology;

/// What the screens of construction share: how much can be built and when, and the questions before a command.
class ConstructionManager {
public:
    /// The most that one order may ask for.
    static constexpr std::int64_t MaxBuildableAmount = 99999;

    ConstructionManager(BuildListController& buildLists, const PlanetModel& planet, const ResourcesModel& resources,
        const TechnologyModel& technologies, const ILocalizationProvider& texts, IConstructionDialogs& dialogs,
        IQuestions& questions)
        : m_buildLists(buildLists)
        , m_planet(planet)
        , m_resources(resources)
        , m_technologies(technologies)
        , m_texts(texts)
        , m_dialogs(dialogs)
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

    // Questions before a command. Without what they speak of, nothing is asked.
    void ShowAccelerateDialog(const PlanetTechnology& technology, BuildPage buildPage, bool halve,
        std::function<void()> onSuccessAction = {}) const;
    void ShowCancelBuildListEntryDialog(const PlanetTechnology& technology, BuildPage buildPage) const;
    void ShowDemolishBuildingDialog(const PlanetTechnology& technology) const;
    /// `cost` is what the server has just asked for what is missing.
    void ShowPurchaseTechnologyDialog(const BuildListCost& cost, const PlanetTechnology& technology) const;
    /// Before the last field is taken.
    void CanBuildOrImprove(std::function<void()> onYesPressed) const;

private:
    std::int64_t FreeRoomInSilo(MissileTypes missileType) const;

    BuildListController& m_buildLists;
    const PlanetModel& m_planet;
    const ResourcesModel& m_resources;
    const TechnologyModel& m_technologies;
    const ILocalizationProvider& m_texts;
    IConstructionDialogs& m_dialogs;
    IQuestions& m_questions;
};

}  // namespace zorna
