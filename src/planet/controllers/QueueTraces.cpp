#include "planet/controllers/QueueTraces.h"

#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildLists.h"
#include "core/enums/Units.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"

namespace zorna {

QueueTraces::Judge QueueTraces::OfOrder(std::int64_t technologyId, std::int64_t amount) const {
    const PlanetTechnologyPtr built = m_technologies.GetPlanetaryTechnology(technologyId);
    return WhileHere(
        [=, this, known = EntriesOf(technologyId), level = built ? built->Level : 0, before = AmountOf(technologyId)] {
            const auto isNew = [&](std::int64_t id) { return std::ranges::count(known, id) == 0; };
            const PlanetTechnologyPtr now = m_technologies.GetPlanetaryTechnology(technologyId);
            // Units that are built at once have never stood in a queue.
            const bool isThere =
                amount > 0 ? known.empty() && AmountOf(technologyId) >= before + amount : now && now->Level != level;
            if (isThere || std::ranges::any_of(EntriesOf(technologyId, amount), isNew)) {
                return Fate::Done;
            }
            // The order may have been built together with those before it.
            const bool isOver = amount > 0 && !known.empty() && std::ranges::all_of(EntriesOf(technologyId), isNew);
            return isOver ? Fate::Unknown : Fate::NotDone;
        });
}

QueueTraces::Judge QueueTraces::OfDestroyedRockets(std::int64_t interceptors, std::int64_t interplanetary) const {
    constexpr auto kInterceptor = static_cast<std::int64_t>(MissileTypes::MissileInterceptor);
    constexpr auto kInterplanetary = static_cast<std::int64_t>(MissileTypes::InterplanetaryMissile);
    return WhileHere([this, interceptorsLeft = AmountOf(kInterceptor) - interceptors,
                         interplanetaryLeft = AmountOf(kInterplanetary) - interplanetary] {
        return DoneIf(AmountOf(kInterceptor) <= interceptorsLeft && AmountOf(kInterplanetary) <= interplanetaryLeft);
    });
}

QueueTraces::Judge QueueTraces::OfCancellation(const BuildListEntry& entry) const {
    return WhileHere([this, id = entry.ListId, technologyId = entry.Technology ? entry.Technology->Id : 0, entry] {
        const bool isThere = std::ranges::count(EntriesOf(technologyId), id) > 0;
        // An entry that should be finished by now was not cancelled, or nobody can tell.
        return !isThere && entry.IsInProgress() && entry.IsFinished() ? Fate::Unknown : DoneIf(!isThere);
    });
}

QueueTraces::Judge QueueTraces::OfAcceleration(BuildListType listType) const {
    const BuildListEntry* running = Running(listType);
    if (running == nullptr) {
        return [] { return Fate::Unknown; };
    }
    return WhileHere([this, listType, before = *running] {
        const BuildListEntry* now = Running(listType);
        const bool isStillIt = now != nullptr && now->ListId == before.ListId;
        return !isStillIt && before.IsFinished() ? Fate::Unknown : DoneIf(!isStillIt || now->EndTime < before.EndTime);
    });
}

QueueTraces::Judge QueueTraces::WhileHere(Judge judge) const {
    return [this, planet = m_planet.CurrentSpaceObjectId(), judge = std::move(judge)] {
        return m_planet.CurrentSpaceObjectId() == planet ? judge() : Fate::Unknown;
    };
}

std::vector<std::int64_t> QueueTraces::EntriesOf(std::int64_t technologyId, std::int64_t amount) const {
    std::vector<std::int64_t> ids;
    const auto& lists = m_planet.BuildList.Value();
    for (const BuildListEntry* entry : lists ? lists->All() : std::vector<const BuildListEntry*>()) {
        if (entry->Technology && entry->Technology->Id == technologyId && (amount == 0 || entry->Amount == amount)) {
            ids.push_back(entry->ListId);
        }
    }
    return ids;
}

std::int64_t QueueTraces::AmountOf(std::int64_t technologyId) const {
    const PlanetTechnologyPtr held = m_technologies.GetPlanetaryTechnology(technologyId);
    return held ? held->Amount : 0;
}

const BuildListEntry* QueueTraces::Running(BuildListType listType) const {
    const auto& lists = m_planet.BuildList.Value();
    for (const BuildListEntry* entry : lists ? lists->All() : std::vector<const BuildListEntry*>()) {
        if (entry->IsInProgress() && PlanetModel::GetBuildListTypeForEntry(*entry) == listType) {
            return entry;
        }
    }
    return nullptr;
}

}  // namespace zorna
