#include "practice/game/StaticData.h"

#include <functional>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/lobby/Endpoints.h"

namespace zorna::practice {
namespace {

Answer GetSet(const Request& request, World& world) {
    const std::string& name = request.Captures[0];
    const auto locale = request.Parameters.find("locale");
    if (name == "settings") {
        return {200, world.StaticData.Settings};
    }
    Json set = StaticSetIn(name, locale != request.Parameters.end() ? locale->second : "");
    if (set.is_null()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", name}}};
    }
    return {200, std::move(set)};
}

/// A square of one colour, which follows from the name.
Answer GetPicture(const Request& request, World&) {
    constexpr int kSize = 64;
    const std::size_t hash = std::hash<std::string>()(request.Captures[0]);
    const std::string pixel{static_cast<char>(hash), static_cast<char>(hash >> 8), static_cast<char>(hash >> 16)};
    Answer answer;
    answer.File = "P6 " + std::to_string(kSize) + " " + std::to_string(kSize) + " 255\n";
    for (int i = 0; i < kSize * kSize; ++i) {
        answer.File += pixel;
    }
    answer.Headers.emplace("Content-Type", "image/x-portable-pixmap");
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
