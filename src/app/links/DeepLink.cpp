#include "app/links/DeepLink.h"

#include <algorithm>
#include <vector>

#include "core/enums/App.h"
#include "core/logging/Log.h"

namespace zorna {
namespace {

constexpr std::string_view kSeparators[] = {"://", "?", "="};

/// The pieces of a link between the separators. Empty ones do not count.
std::vector<std::string> Split(std::string_view url) {
    std::vector<std::string> pieces(1);
    while (!url.empty()) {
        const auto* separator =
            std::ranges::find_if(kSeparators, [url](std::string_view text) { return url.starts_with(text); });
        if (separator != std::end(kSeparators)) {
            pieces.emplace_back();
            url.remove_prefix(separator->size());
        } else {
            pieces.back() += url.front();
            url.remove_prefix(1);
        }
    }
    std::erase(pieces, "");
    return pieces;
}

Scene SceneOf(std::string_view domain) {
    return domain == "lobby" ? Scene::MainScene : domain == "game" ? Scene::GameScene : Scene::Unknown;
}

}  // namespace

DeepLink DeepLink::FromUrl(std::string_view url) {
    const std::vector<std::string> pieces = Split(url);
    if (pieces.size() < 3) {
        LogError("[DeepLink] Failed to parse deep link " + std::string(url));
        return {};
    }
    return {SceneOf(pieces[1]), pieces[2], pieces.size() == 4 ? pieces[3] : ""};
}

}  // namespace zorna
