#pragma once

#include "core/time/Clock.h"

namespace zorna {

struct Resource;

/// How the people of a planet and their food change over a time. The population grows as far as the production of food
/// carries it, further while there is food in store, and starves when that has run out.
class LifeformProduction {
public:
    /// Leaves the results as they were for a population that eats nothing.
    void Calculate(const Resource& population, const Resource& food, double seconds);

    /// By how much people and food have changed in that time.
    double Population() const { return m_increaseBelowCap + m_increaseAboveCap - m_starving; }
    double Food() const { return m_extraProduction - m_extraPopulationConsumption - m_consumptionAboveCap; }

    /// How many people the production of food can feed.
    double SustainableAmount() const { return m_sustainableAmount; }
    /// How many people there are beyond that, or beyond the room to live.
    double Starving() const { return m_tooMuchPopulation; }
    /// How much people eat from the store each second.
    double FoodConsumption() const { return m_foodConsumptionPerSecond; }
    /// How much of the production is left over each second; negative while people eat from the store.
    double OverProduction() const { return m_overProductionPerSecond; }
    /// How long the food in store lasts; nothing when nobody eats from it.
    std::chrono::seconds TimeWithSupplies() const;

private:
    struct Colony {
        const Resource& People;
        const Resource& Food;
        double Rate;     ///< of growth, a second
        double Meal;     ///< of one of them, a second
        double Harvest;  ///< a second
    };
    /// Lets the population grow as far as the harvest feeds it. Gives how long that takes.
    double GrowOnHarvest(const Colony& colony, double seconds);
    /// Lets the population live on the food in store. Gives how long there is enough for all.
    double LiveOnStore(const Colony& colony, double seconds);
    /// How much of the harvest is left each second when all have eaten.
    double LeftOver(const Colony& colony) const;
    void Store(const Colony& colony, double seconds);

    double m_increaseBelowCap = 0;
    double m_increaseAboveCap = 0;
    double m_starving = 0;
    double m_tooMuchPopulation = 0;
    double m_extraProduction = 0;
    double m_extraPopulationConsumption = 0;
    double m_consumptionAboveCap = 0;
    double m_secondsUntilFoodIsEmpty = 0;
    double m_sustainableAmount = 0;
    double m_overProductionPerSecond = 0;
    double m_foodConsumptionPerSecond = 0;
};

}  // namespace zorna
