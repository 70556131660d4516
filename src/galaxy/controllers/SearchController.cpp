#include "galaxy/controllers/SearchController.h"

#include "api/endpoints/GalaxyEndpoints.h"
#include "galaxy/records/SearchResults.h"

namespace zorna {

template <class T>
Observable<SuccessOrError<T>> SearchController::Find(
    Call call, const std::string& searchTerm, std::int32_t searchLimit) {
    constexpr std::int32_t kFirstPage = 1;
    return Request<SuccessOrError<T>>([=, this](std::stop_token ct) {
        return (m_api.*call)(searchTerm, kFirstPage, searchLimit, std::move(ct));
    }).Execute();
}

Observable<SuccessOrError<std::vector<PlayerSearchResult>>> SearchController::SearchPlayer(
    const std::string& searchTerm, std::int32_t searchLimit) {
    return Find<std::vector<PlayerSearchResult>>(&GalaxyEndpoints::SearchPlayer, searchTerm, searchLimit);
}

Observable<SuccessOrError<Search::AllianceSearchResult>> SearchController::SearchAlliance(
    const std::string& searchTerm, std::int32_t searchLimit) {
    return Find<Search::AllianceSearchResult>(&GalaxyEndpoints::SearchAlliance, searchTerm, searchLimit);
}

Observable<SuccessOrError<std::vector<SpaceObjectSearchResult>>> SearchController::SearchPlanet(
    const std::string& searchTerm, std::int32_t searchLimit) {
    return Find<std::vector<SpaceObjectSearchResult>>(&GalaxyEndpoints::SearchSpaceObject, searchTerm, searchLimit);
}

}  // namespace zorna
