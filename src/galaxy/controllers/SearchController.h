#pragma once

#include "api/requests/Controller.h"

namespace zorna {

class GalaxyEndpoints;
struct PlayerSearchResult;
struct SpaceObjectSearchResult;
namespace Search {
struct AllianceSearchResult;
}

/// Finds players, alliances and planets of the universe by a part of their names.
class SearchController final : public Controller {
public:
    SearchController(ICancellationTokenFactory& tokens, GalaxyEndpoints& api)
        : Controller(tokens)
        , m_api(api) {}

    Observable<SuccessOrError<std::vector<PlayerSearchResult>>> SearchPlayer(
        const std::string& searchTerm, std::int32_t searchLimit);
    Observable<SuccessOrError<Search::AllianceSearchResult>> SearchAlliance(
        const std::string& searchTerm, std::int32_t searchLimit);
    Observable<SuccessOrError<std::vector<SpaceObjectSearchResult>>> SearchPlanet(
        const std::string& searchTerm, std::int32_t searchLimit);

private:
    using Call = ApiTask (GalaxyEndpoints::*)(const std::string&, std::int32_t, std::int32_t, std::stop_token);
    template <class T>
    Observable<SuccessOrError<T>> Find(Call call, const std::string& searchTerm, std::int32_t searchLimit);

    GalaxyEndpoints& m_api;
};

}  // namespace zorna
