#include <algorithm>

#include "api/endpoints/BuildListEndpoints.h"
#include "api/requests/RequestCollection.h"
#include "api/staticdata/records/Technology.h"
#include "core/collections/Sequences.h"
#include "core/enums/Technologies.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "player/controllers/PlayerController.h"

namespace zorna {
namespace {

/// The orders that stood in the queues before and do not any more, or not in this form.
BuildListEntries Finished(const std::optional<BuildList>& before, const BuildList& now) {
    BuildListEntries finished = before ? before->Orders() : BuildListEntries();
    std::erase_if(finished, [left = now.Orders()](const auto& entry) { return ContainsAny(left, entry); });
    return finished;
}

}  // namespace

Observable<SuccessOrError<>> PlanetController::UpdateBuildList() {
    const Subject<SuccessOrError<>> subject;
    if (m_requests.IsActive(subject, "UpdateBuildList")) {
        return subject;
    }
    Count(subject, m_planet.ActiveBuildListRequests);
    const auto keep = m_buildListAnswers.Newest([this](const BuildList& lists) { m_planet.BuildList = lists; });
    return Request<SuccessOrError<>>([this](std::stop_token ct) { return m_buildListApi.GetBuildListsAsync(ct); })
        .WithResponse(200,
            [this, keep](const auto& response, const auto& caller) {
                TryUpdateFinishedTechnology(response->template GetOrThrow<BuildList>(), keep, caller);
            })
        .Execute(subject);
}

void PlanetController::TryUpdateFinishedTechnology(
    BuildList lists, std::function<void(const BuildList&)> keep, const Subject<SuccessOrError<>>& subject) {
    const auto finished = Finished(m_planet.BuildList.Value(), lists);
    if (!finished.empty()) {
        // The player's record says where something is being built, and how much he may do at once.
        m_players.UpdatePlayer();
    }
    UpdateFinished(finished).Invoke(
        [alive = Alive(), token = m_tokens.Token(), keep = std::move(keep), subject, lists = std::move(lists)] {
            // The request was called off, so it is not known what the finished entries have changed. The old queues
            // stay, and the next look finds these entries again.
            if (alive.expired() || token.stop_requested()) {
                subject.OnCompleted();
                return;
            }
            keep(lists);
            OnNextOnce(subject, SuccessOrError<>(true));
        });
}

RequestContinuation PlanetController::UpdateFinished(const std::vector<BuildListEntry>& finished) {
    std::vector<BuildTypes> types;
    bool isRepairDockFinished = false;
    for (const BuildListEntry& entry : finished) {
        if (!ContainsAny(types, entry.Types())) {
            types.push_back(entry.Types());
        }
        isRepairDockFinished |= entry.Technology && entry.Technology->IsSpaceBuilding();
    }
    if (std::ranges::any_of(finished, [](const BuildListEntry& entry) { return !entry.IsUnitOrder(); })) {
        // A new level can change what everything else takes, yields and is able to do.
        types = {BuildTypes::Unknown};
        m_planetOfMoon = 0;
    }
    const auto& planet = m_planet.CurrentSpaceObject().Value();
    isRepairDockFinished &= planet && planet->WreckField;
    return Then([this, types, isRepairDockFinished] {
        std::vector<Observable<SuccessOrError<>>> updates;
        for (const BuildTypes type : types) {
            updates.push_back(UpdateTechnologies(type));
        }
        if (isRepairDockFinished) {
            updates.push_back(UpdateCurrentPlanet());
        }
        return updates;
    });
}

}  // namespace zorna
