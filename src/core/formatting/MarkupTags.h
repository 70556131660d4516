#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace zorna {

/// A tag of the markup and how Qt writes it.
struct MarkupTag {
    enum class Kind {
        Inline,
        /// The tag takes whole lines, which only a rich text can do.
        Block,
        OnlyRich,
        /// The tag has no end.
        Single,
        /// A picture has no end either. Only in a rich text is it as crisp as the screen.
        Picture,
    };

    std::string_view name;
    /// Turns the value into Qt's form; nothing when the tag may not have it.
    std::optional<std::string> (*toQtValue)(std::string_view value);
    /// What the tag begins with in Qt, with {0} for the value and {1} for the height of the letters.
    std::string_view begin;
    std::string_view end;
    Kind kind = Kind::Inline;
};

/// The tag of this name; nothing when the markup has none.
const MarkupTag* FindMarkupTag(std::string_view name);

}  // namespace zorna
