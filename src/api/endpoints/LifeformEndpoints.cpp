#include "api/endpoints/LifeformEndpoints.h"

#include "api/endpoints/NumberAsText.h"
#include "api/endpoints/Path.h"
#include "api/requests/JsonBodies.h"
#include "core/collections/Texts.h"
#include "core/enums/Lifeforms.h"

namespace zorna {

ApiTask LifeformEndpoints::PatchCurrentLifeformAsync(LifeformTypes lifeformType, std::stop_token ct) {
    return Patch(
        "player/me/spaceObject/current/lifeform", JsonObject{{"id", NumberAsText(lifeformType)}}, std::move(ct));
}

ApiTask LifeformEndpoints::GetCurrentLifeformResearchTiersAsync(std::stop_token ct) {
    return Get("player/me/spaceObject/current/lifeform/research/tiers", std::move(ct));
}

ApiTask LifeformEndpoints::GetCurrentLifeformSlotAsync(std::int32_t tier, std::int32_t slot, std::stop_token ct) {
    return Get(Path("player/me/spaceObject/current/lifeform/research/tier/{}/slot/{}/selectOptions", tier, slot),
        std::move(ct));
}

ApiTask LifeformEndpoints::PostCurrentLifeformSlotAsync(std::int32_t tier, std::int32_t slot,
    LifeformTechtreeSlotSelectionOptionTypes techTreeSelectionType, std::int64_t lifeformId, std::stop_token ct) {
    JsonObject choice{{"option", ToLower(ToEnumMemberString(techTreeSelectionType))}};
    if (techTreeSelectionType == LifeformTechtreeSlotSelectionOptionTypes::Artifacts) {
        choice.Set("lifeformId", std::to_string(lifeformId));
    }
    return Post(
        Path("player/me/spaceObject/current/lifeform/research/tier/{}/slot/{}", tier, slot), choice, std::move(ct));
}

ApiTask LifeformEndpoints::DeleteCurrentLifeformTierAsync(std::int32_t tier, bool purchaseWithDm, std::stop_token ct) {
    return Delete(Path("player/me/spaceObject/current/lifeform/research/tier/{}?purchase={}", tier, purchaseWithDm),
        std::move(ct), purchaseWithDm ? Purpose::Deal : Purpose::Do);
}

ApiTask LifeformEndpoints::PostRestoreCurrentLifeformTierAsync(std::int32_t tier, std::stop_token ct) {
    return Post(Path("player/me/spaceObject/current/lifeform/research/tier/{}/restore", tier), {}, std::move(ct));
}

}  // namespace zorna
