#include "practice/content/Content.h"

#include <fmt/ranges.h>
#include <openssl/sha.h>

#include <algorithm>
#include <array>

#include "practice/World.h"

namespace zorna::practice {

namespace {

std::string DigestOf(const std::string& bytes) {
    std::array<unsigned char, SHA256_DIGEST_LENGTH> digest{};
    SHA256(reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size(), digest.data());
    return fmt::format("{:02x}", fmt::join(digest, ""));
}

Answer GetCatalogue(const Request&, World& world) {
    Json files = Json::array();
    for (const auto& [name, bytes] : world.Content.Files) {
        files.push_back({{"name", name}, {"size", bytes.size()}, {"sha256", DigestOf(bytes)}});
    }
    return {200, {{"files", files}}};
}

Answer GetFile(const Request& request, World& world) {
    const auto file = std::ranges::find_if(
        world.Content.Files, [&](const auto& each) { return DigestOf(each.second) == request.Captures.back(); });
    if (file == world.Content.Files.end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "content"}}};
    }
    return {.Headers = {{"Content-Type", "application/octet-stream"}}, .File = file->second};
}

}  // namespace

std::vector<Endpoint> ContentEndpoints() {
    return {
        {"GET", "zorna_zrk_assets/live/shared/{}/catalog_5.0.json", GetCatalogue},
        {"GET", kContentFilePath, GetFile},
    };
}

}  // namespace zorna::practice
