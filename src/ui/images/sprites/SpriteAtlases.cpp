#include "ui/images/sprites/SpriteAtlases.h"

#include <algorithm>
#include <filesystem>

#include "ui/images/sprites/SpriteTable.h"

namespace zorna {

Task<std::vector<SpriteAtlas>> BuiltInAtlases::Load(std::vector<std::string> paths) {
    std::vector<SpriteAtlas> atlases;
    for (const std::filesystem::path path : paths) {
        SpriteAtlas& atlas = atlases.emplace_back(SpriteAtlas{path.stem()});
        for (const SpriteLook& look : SpriteTable::BuiltIn().All()) {
            if (look.Atlas == atlas.Tag) {
                atlas.Sprites.emplace(look.Name);
            }
        }
        if (atlas.Sprites.empty()) {
            throw std::runtime_error("there is no atlas " + atlas.Tag);
        }
    }
    co_return atlases;
}

bool BuiltInAtlases::HasResource(std::string_view path) const {
    const SpriteLook* const look = SpriteTable::BuiltIn().Find(path);
    return look != nullptr && look->Atlas == "Resources";
}

}  // namespace zorna
