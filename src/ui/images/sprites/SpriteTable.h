#pragma once

#include <QColor>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace zorna {

/// A drawing in SVG and the part of the plane that it fills; without one, the name of a shape that the client draws by
/// itself.
struct Drawing {
    std::string_view Frame;
    std::string_view Body;
};

/// How one sprite looks.
struct SpriteLook {
    std::string_view Atlas;
    std::string_view Name;
    QColor Tint;
    QColor BadgeTint;
    Drawing Main;
    /// A small sign in the lower right corner, if there is one.
    Drawing Badge;
};

/// All pictures that the client brings along, read once where they stand in the program. Any thread may look.
class SpriteTable {
public:
    static const SpriteTable& BuiltIn();

    /// Capitals make no difference, as texts write some names in another case.
    const SpriteLook* Find(std::string_view name) const;
    const std::vector<SpriteLook>& All() const { return m_looks; }

private:
    SpriteTable();

    std::vector<SpriteLook> m_looks;
    std::unordered_map<std::string, const SpriteLook*> m_byName;
};

}  // namespace zorna
