#include "ui/images/sprites/SpriteProvider.h"

#include <algorithm>

#include "core/logging/CrashHandler.h"

namespace zorna {
namespace {

const std::vector<std::string> kSpriteAtlasPaths{"Assets/Images/Zorna/UIAtlas.spriteatlas",
    "Assets/Images/WendmarkPlugin.spriteatlas", "Assets/Images/Zorna/GameAtlas.spriteatlas",
    "Assets/NewVisuals/SpriteAtlases/MainSceneAtlas.spriteatlas"};

struct CategoryAtlas {
    std::string_view name;
    /// The tag of the atlas; empty for what is in none.
    std::string_view tag;
};

CategoryAtlas AtlasOf(SpriteCategory category) {
    switch (category) {
        case SpriteCategory::Ui:
            return {"Ui", "UIAtlas"};
        case SpriteCategory::Wendmark:
            return {"Wendmark", "WendmarkPlugin"};
        case SpriteCategory::Game:
            return {"Game", "GameAtlas"};
        case SpriteCategory::MainScene:
            return {"MainScene", "MainSceneAtlas"};
        case SpriteCategory::Resources:
            return {"Resources", ""};
        case SpriteCategory::ProfileImages:
            return {"ProfileImages", ""};
    }
    return {"unknown", ""};
}

}  // namespace

Task<> SpriteProvider::LoadAtlases() {
    if (m_content->state == State::None) {
        Log("Loading sprite assets");
        m_content->state = State::Loading;
        m_content->loading = Load(m_content, m_source.Load(kSpriteAtlasPaths));
    }
    return *m_content->loading;
}

Task<> SpriteProvider::Load(std::shared_ptr<Content> content, Task<std::vector<SpriteAtlas>> atlases) {
    try {
        content->atlases = co_await atlases;
    } catch (const std::exception& exception) {
        content->state = State::None;
        LogError(exception.what());
        throw std::runtime_error("Failed to load sprite atlas");
    }
    Log("Sprites have been loaded");
    content->state = State::Loaded;
}

std::optional<Sprite> SpriteProvider::GetSprite(
    std::string_view spriteName, Category category, bool suppressNullSpriteLog) const {
    const std::string name(spriteName);
    if (!IsLoaded()) {
        CrashHandler::CaptureMessage("Tried loading sprite " + name + " with non ready sprite provider");
        return {};
    }
    const CategoryAtlas wanted = AtlasOf(category);
    if (wanted.tag.empty()) {
        Log("Sprite atlas for category " + std::string(wanted.name) + " is not built yet");
        return {};
    }
    const auto atlas = std::ranges::find(m_content->atlases, wanted.tag, &SpriteAtlas::Tag);
    if (atlas != m_content->atlases.end() && atlas->Sprites.contains(name)) {
        return Sprite{name};
    }
    if (!suppressNullSpriteLog) {
        Log("Could not find sprite in " + std::string(wanted.name) + " Sprites for name: " + name);
    }
    return {};
}

std::optional<Sprite> SpriteProvider::GetSprite(const SpriteAttribute& spriteAttribute, std::string_view suffix) const {
    std::string path = spriteAttribute.Name + std::string(suffix);
    if (spriteAttribute.Category != Category::Resources) {
        return GetSprite(path, spriteAttribute.Category);
    }
    return m_source.HasResource(path) ? std::optional(Sprite{std::move(path)}) : std::nullopt;
}

}  // namespace zorna
