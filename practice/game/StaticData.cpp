/*
 * Answers requests for static data by name and for pictures of items. The pictures have a list of
 * endpoints of their own, apart from that of the data.
 */
#include "practice/game/StaticData.h"

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/ItemPicture.h"
#include "practice/lobby/Endpoints.h"

namespace zorna::practice {
namespace {

Answer GetSet(const Request& request, World& world) {
    const std::string& name = request.Captures[0];
    const auto locale = request.Parameters.find("locale");
    // The settings come from the world, so that a change a test made there shows in the answer.
    // Other sets are looked up by name and locale, and null means that there is none.
    if (name == "settings") {
        return {200, world.StaticData.Settings};
    }
    Json set = StaticSetIn(name, locale != request.Parameters.end() ? locale->second : "");
    if (set.is_null()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", name}}};
    }
    return {200, std::move(set)};
}

Answer GetPicture(const Request& request, World&) {
    constexpr int kSide = 96;
    Answer answer{.Headers = {{"Content-Type", "image/x-portable-pixmap"}}};
    answer.File = DrawItem(request.Captures[0], kSide);
    return answer;
}

}  // namespace

std::vector<Endpoint> StaticDataEndpoints() { return {{"GET", "static/{}", GetSet}}; }

std::vector<Endpoint> PictureEndpoints() {
    return {
        {"GET", "itemImages/{}", GetPicture},
        {"GET", "promotions/{}", GetPromotionPicture},
    };
}

}  // namespace zorna::practice
