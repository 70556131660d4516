#include "planet/models/LifeformProduction.h"

#include <algorithm>
#include <cmath>

#include "api/records/spaceobjects/Resource.h"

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
    const double perHead = meal->PerUnitConsumption;
    const double rate = population.Growth->Rate;
    const double people = population.Amount;
    const double room = population.StorageCapacity;
    const double stock = food.Amount;
    const double freeStore = food.StorageCapacity - stock;
    const double produced = food.Production / 3600;
    const double sustainable = Divide(produced, perHead);

    double below = 0;
    double stored = 0;
    double overProduction = 0;
    double left = seconds;
    if (people < std::min(sustainable, room)) {
        const double gap = std::max(sustainable - people, 0.0);
        const double growing = rate == 0 ? seconds : std::max(std::min(std::ceil(Divide(gap, rate)), seconds), 0.0);
        left = seconds - growing;
        if (growing > 0) {
            below = std::min({gap, room - people, rate * growing});
            overProduction = produced - (below + people) * perHead;
            stored = std::max(0.0, std::min(freeStore, growing * overProduction));
        }
    }

    double above = 0;
    double eatenAbove = 0;
    double eatenByExcess = 0;
    double starving = 0;
    const double peopleAllowed = std::min(room, sustainable);
    if (left > 0) {
        const double hungry = std::max(below + people - sustainable, 0.0) * perHead;
        const double needed = left * hungry;
        eatenByExcess = std::min(stock, needed);
        const double stockLeft = std::max(stock - needed, 0.0);
        double fed = left;
        if (hungry != 0) {
            fed = std::min(std::floor(stockLeft / hungry), left);
        } else {
            overProduction = produced - (below + people) * perHead;
            stored += std::max(0.0, std::min(freeStore, left * overProduction));
        }
        if (rate > 0 && stockLeft + stored > 0) {
            const double growing = std::min(std::floor(Divide(stockLeft + stored, rate * perHead)), fed);
            above = std::min(std::max(room - people - below, 0.0), growing * rate);
            eatenAbove = growing * above * perHead;
            fed = std::min(growing, left);
        }
        starving = std::min((left - fed) * rate, std::max(above + below + people - peopleAllowed, 0.0));
    }

    m_increaseBelowCap = below;
    m_increaseAboveCap = above;
    m_starving = starving;
    m_tooMuchPopulation = std::max(above + below + people - peopleAllowed, 0.0);
    m_extraProduction = stored;
    m_extraPopulationConsumption = eatenByExcess;
    m_consumptionAboveCap = eatenAbove;
    m_sustainableAmount = sustainable;
    m_overProductionPerSecond = overProduction;
    m_foodConsumptionPerSecond = std::max(below + people - sustainable, 0.0) * perHead;
    m_secondsUntilFoodIsEmpty = m_foodConsumptionPerSecond == 0 ? 0 : (stock + Food()) / m_foodConsumptionPerSecond;
}

std::chrono::seconds LifeformProduction::TimeWithSupplies() const {
    constexpr double kMost = 922337203685;
    return std::chrono::seconds(static_cast<std::int64_t>(std::clamp(m_secondsUntilFoodIsEmpty, 0.0, kMost)));
}

}  // namespace zorna
