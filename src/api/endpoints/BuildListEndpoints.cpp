#include "api/endpoints/BuildListEndpoints.h"

#include "api/endpoints/Path.h"
#include "api/endpoints/Payloads.h"
#include "api/requests/JsonBodies.h"
#include "core/collections/Texts.h"
#include "core/enums/BuildLists.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/Technologies.h"
#include "core/enums/Units.h"

namespace zorna {
namespace {

template <class E>
std::int64_t Id(E technology) {
    return static_cast<std::int64_t>(technology);
}

void BuyMissingResources(JsonObject& order, std::int64_t darkMatterAmount) {
    if (darkMatterAmount > 0) {
        order.Set("buyMissingResourcesWithDM", darkMatterAmount);
    }
}

}  // namespace

ApiTask BuildListEndpoints::GetBuildListsAsync(std::stop_token ct) {
    return Get("player/me/spaceObject/current/buildLists", std::move(ct));
}

ApiTask BuildListEndpoints::BuildProductionItem(std::int64_t technologyId, std::int64_t amount,
    std::int64_t darkMatterAmount, const std::string& type, std::stop_token ct) {
    JsonObject order{{"type", type}, {"amount", amount}, {"technologyId", technologyId}};
    BuyMissingResources(order, darkMatterAmount);
    return Post("player/me/spaceObject/current/buildLists", order, std::move(ct));
}

ApiTask BuildListEndpoints::BuildConstructionOrResearch(std::int64_t technologyId, BuildTypes type,
    std::int64_t darkMatterAmount, BuildListAction buildListAction, std::stop_token ct) {
    JsonObject order{{"type", ToLower(ToEnumMemberString(type))}};
    if (type == BuildTypes::Building || type == BuildTypes::LifeformBuilding) {
        order.Set("action", buildListAction);
    }
    order.Set("technologyId", technologyId);
    BuyMissingResources(order, darkMatterAmount);
    return Post("player/me/spaceObject/current/buildLists?minimalStructure=true", order, std::move(ct));
}

ApiTask BuildListEndpoints::AccelerateBuildListEntry(BuildListType listType, std::stop_token ct) {
    return Post(Path("player/me/spaceObject/current/buildList/{}/current/accelerate?minimalStructure=true", listType),
        {}, std::move(ct), Purpose::Deal);
}

ApiTask BuildListEndpoints::DeleteBuildListEntry(BuildListType listType, std::int64_t listId, std::stop_token ct) {
    return Delete(
        Path("player/me/spaceObject/current/buildList/{}/{}?minimalStructure=true", listType, listId), std::move(ct));
}

ApiTask BuildListEndpoints::DestroyRockets(std::int64_t abmToDestroy, std::int64_t ipmToDestroy, std::stop_token ct) {
    return Post(Path("player/me/spaceObject/current/technology/{}/missiles/demolish?minimalStructure=true",
                    Id(BuildingTypes::MissileSilo)),
        JsonDestroyRocket{{{Id(MissileTypes::MissileInterceptor), abmToDestroy},
            {Id(MissileTypes::InterplanetaryMissile), ipmToDestroy}}},
        std::move(ct));
}

}  // namespace zorna
