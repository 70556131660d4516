#pragma once

#include <memory>

#include "core/sprites/ISpriteProvider.h"
#include "ui/images/sprites/SpriteAtlases.h"

namespace zorna {

class SpriteProvider final : public ISpriteProvider {
public:
    enum class State { None, Loading, Loaded };

    explicit SpriteProvider(ISpriteAtlases& source)
        : m_source(source) {}

    Task<> LoadAtlases() override;
    std::optional<Sprite> GetSprite(
        std::string_view spriteName, Category category, bool suppressNullSpriteLog = false) const override;
    std::optional<Sprite> GetSprite(
        const SpriteAttribute& spriteAttribute, std::string_view suffix = {}) const override;
    using ISpriteProvider::GetSprite;

    bool IsLoaded() const { return m_content->state == State::Loaded; }
    /// Lets go of the atlases; the next `LoadAtlases` loads again.
    void Dispose() { m_content = std::make_shared<Content>(); }

private:
    /// What is loaded. A load that outlives the provider, or that it has let go of, fills its own and touches nothing
    /// else.
    struct Content {
        State state = State::None;
        std::optional<Task<>> loading;
        std::vector<SpriteAtlas> atlases;
    };
    static Task<> Load(std::shared_ptr<Content> content, Task<std::vector<SpriteAtlas>> atlases);

    ISpriteAtlases& m_source;
    std::shared_ptr<Content> m_content = std::make_shared<Content>();
};

}  // namespace zorna
