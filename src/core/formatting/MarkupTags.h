#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace zorna {

/// A tag of the markup and how Qt writes it.
struct MarkupTag {
    enum class Kind {
        Inline,
        /// Takes whole lines, which only a rich text can do.
        Block,
        OnlyRich,
        /// Has no end.
        Single,
        /// Has no end either, and is as crisp as the screen in a rich text only.
        Picture,
    };

    std::string_view name;
    /// The value in Qt's form; nothing when the tag may not have it.
    std::optional<std::string> (*toQtValue)(std::string_view value);
    /// With {0} for the value and {1} for the height of the letters.
    std::string_view begin;
    std::string_view end;
    Kind kind = Kind::Inline;
};

/// Nothing when the markup has no such tag.
const MarkupTag* FindMarkupTag(std::string_view name);

}  // namespace zorna
