#pragma once

#include <set>
#include <string>
#include <vector>

#include "core/tasks/Task.h"

namespace zorna {

/// The sprites that one atlas holds, by name.
struct SpriteAtlas {
    std::string Tag;
    std::set<std::string, std::less<>> Sprites;
};

/// Where the atlases come from.
class ISpriteAtlases {
public:
    virtual ~ISpriteAtlases() = default;
    virtual Task<std::vector<SpriteAtlas>> Load(std::vector<std::string> paths) = 0;
    /// Whether the app's own resources have a sprite at this path; they need no loading.
    virtual bool HasResource(std::string_view path) const = 0;
};

/// The atlases that the client brings along.
class BuiltInAtlases final : public ISpriteAtlases {
public:
    Task<std::vector<SpriteAtlas>> Load(std::vector<std::string> paths) override;
    bool HasResource(std::string_view path) const override;
};

}  // namespace zorna
