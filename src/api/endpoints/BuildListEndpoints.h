#pragma once

#include "api/endpoints/Endpoints.h"

namespace zorna {

enum class BuildListAction;
enum class BuildListType : std::uint8_t;
enum class BuildTypes : std::uint8_t;

/// What is built, researched and produced on the current planet.
class BuildListEndpoints : Endpoints {
public:
    using Endpoints::Endpoints;

    ApiTask GetBuildListsAsync(std::stop_token ct);
    ApiTask BuildProductionItem(std::int64_t technologyId, std::int64_t amount, std::int64_t darkMatterAmount,
        const std::string& type, std::stop_token ct);
    ApiTask BuildConstructionOrResearch(std::int64_t technologyId, BuildTypes type, std::int64_t darkMatterAmount,
        BuildListAction buildListAction, std::stop_token ct);
    ApiTask AccelerateBuildListEntry(BuildListType listType, std::stop_token ct);
    ApiTask DeleteBuildListEntry(BuildListType listType, std::int64_t listId, std::stop_token ct);
    ApiTask DestroyRockets(std::int64_t abmToDestroy, std::int64_t ipmToDestroy, std::stop_token ct);
};

}  // namespace zorna
