#pragma once

#include <string>
#include <string_view>

namespace zorna {

enum class ResourceType;
enum class Size;
namespace Static {
struct Technology;
}

/// How a reward sparkles: the sign that flies, and how many of it.
struct BlingBlingConfiguration {
    std::string Sprite;
    struct {
        int Small = 0;
        int Medium = 0;
        int Large = 0;
    } Particles;

    int ParticlesFor(Size size) const;

    /// How a resource sparkles. A variant sparkles in another way, such as "Shop" for what was bought.
    static BlingBlingConfiguration Of(ResourceType type, std::string_view variant = {});
    static BlingBlingConfiguration Of(const Static::Technology& technology);
};

}  // namespace zorna
