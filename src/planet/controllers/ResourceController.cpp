#include "planet/controllers/ResourceController.h"

#include "api/endpoints/PlanetEndpoints.h"
#include "planet/controllers/ResourcesResponse.h"
#include "planet/models/ResourcesModel.h"
#include "player/models/PlayerModel.h"

namespace zorna {

Observable<ResourcesResponse> ResourceController::UpdateResources() {
    const std::int64_t spaceObjectId = m_player.CurrentSpaceObjectId().Value();
    const Observable<ResourcesResponse> fetching = UpdateResources(spaceObjectId);
    m_keeping = fetching.Subscribe([this, spaceObjectId, before = m_resources.Answers()](const auto& response) {
        // If another answer has come meanwhile, it may be newer: something may have been paid since this one was asked
        // for.
        if (response.IsSuccess() && before == m_resources.Answers() &&
            spaceObjectId == m_player.CurrentSpaceObjectId().Value()) {
            m_resources.SetResources(response.Success());
        }
    });
    return fetching;
}

Observable<ResourcesResponse> ResourceController::UpdateResources(std::int64_t spaceObjectId) {
    return Request<ResourcesResponse>([=, this](std::stop_token ct) {
        return m_api.GetResources(spaceObjectId, ct);
    }).Execute();
}

}  // namespace zorna
