#include "planet/models/LifeformProduction.h"

#include <algorithm>
#include <cmath>

#include "api/records/spaceobjects/Resource.h"
#include "core/enums/Resources.h"

namespace zorna {
namespace {

/// 0 in place of a quotient that is no number.
double Divide(double amount, double by) {
    const double quotient = amount / by;
    return std::isnan(quotient) ? 0 : quotient;
}

}  // namespace

void LifeformProduction::Calculate(const Resource& population, const Resource& food, double seconds) {
    if (!population.Growth) {
        return;
    }
    const auto& eaten = population.Growth->Consumables;
    const auto meal = std::ranges::find(eaten, ResourceType::Food, &ResourceConsumable::Type);
    if (meal == eaten.end()) {
        return;
    }
    *this = {};
    const Colony colony{population, food, population.Growth->Rate, meal->PerUnitConsumption, food.Production / 3600};
    m_sustainableAmount = Divide(colony.Harvest, colony.Meal);
    const double left = seconds - GrowOnHarvest(colony, seconds);
    m_overProductionPerSecond = LeftOver(colony);
    m_foodConsumptionPerSecond =
        std::max(m_increaseBelowCap + population.Amount - m_sustainableAmount, 0.0) * colony.Meal;
    const double hungry = left > 0 ? left - LiveOnStore(colony, left) : 0;
    const double allowed = std::min(population.StorageCapacity, m_sustainableAmount);
    m_tooMuchPopulation = std::max(m_increaseAboveCap + m_increaseBelowCap + population.Amount - allowed, 0.0);
    m_starving = std::min(hungry * colony.Rate, m_tooMuchPopulation);
    m_secondsUntilFoodIsEmpty =
        m_foodConsumptionPerSecond == 0 ? 0 : (food.Amount + Food()) / m_foodConsumptionPerSecond;
}

double LifeformProduction::GrowOnHarvest(const Colony& colony, double seconds) {
    const double people = colony.People.Amount;
    const double room = colony.People.StorageCapacity;
    if (people >= std::min(m_sustainableAmount, room)) {
        return 0;
    }
    const double gap = m_sustainableAmount - people;
    const double growing =
        colony.Rate == 0 ? seconds : std::max(std::min(std::ceil(Divide(gap, colony.Rate)), seconds), 0.0);
    if (growing > 0) {
        m_increaseBelowCap = std::min({gap, room - people, colony.Rate * growing});
        Store(colony, growing);
    }
    return growing;
}

double LifeformProduction::LiveOnStore(const Colony& colony, double seconds) {
    const double needed = seconds * m_foodConsumptionPerSecond;
    m_extraPopulationConsumption = std::min(colony.Food.Amount, needed);
    const double stock = std::max(colony.Food.Amount - needed, 0.0);
    double fed = seconds;
    if (m_foodConsumptionPerSecond != 0) {
        fed = std::min(std::floor(stock / m_foodConsumptionPerSecond), seconds);
    } else {
        Store(colony, seconds);
    }
    if (colony.Rate > 0 && stock + m_extraProduction > 0) {
        fed = std::min(std::floor(Divide(stock + m_extraProduction, colony.Rate * colony.Meal)), fed);
        const double room = colony.People.StorageCapacity - colony.People.Amount - m_increaseBelowCap;
        m_increaseAboveCap = std::min(std::max(room, 0.0), fed * colony.Rate);
        m_consumptionAboveCap = fed * m_increaseAboveCap * colony.Meal;
    }
    return fed;
}

double LifeformProduction::LeftOver(const Colony& colony) const {
    return colony.Harvest - (m_increaseBelowCap + colony.People.Amount) * colony.Meal;
}

void LifeformProduction::Store(const Colony& colony, double seconds) {
    m_extraProduction += std::max(0.0, std::min(colony.Food.FreeStorage(), seconds * LeftOver(colony)));
}

std::chrono::seconds LifeformProduction::TimeWithSupplies() const {
    constexpr double kMost = 922337203685;
    return std::chrono::seconds(static_cast<std::int64_t>(std::clamp(m_secondsUntilFoodIsEmpty, 0.0, kMost)));
}

}  // namespace zorna
