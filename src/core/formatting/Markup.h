#pragma once

#include <string>
#include <string_view>

namespace zorna {

/// The markup of the game's texts, in which words, server texts and screens colour and link what labels show:
/// "<color=#99CC00>12</color>", "<sprite name=metal>". Its tags are the table in Markup.cpp; all else is text.

/// A text as Qt Quick's Text takes it.
struct LabelText {
    /// The formats of Qt's Text; the cheapest one that shows the text is taken. Only plain and styled texts can be cut
    /// off with an ellipsis.
    enum class Format { Plain, Styled, Rich };

    std::string Text;
    Format TextFormat = Format::Plain;
    bool operator==(const LabelText&) const = default;
};
/// Writes markup for a label. Sprites are made as high as the label's letters.
LabelText ToLabelText(std::string_view markup, int pixelSize);

/// Makes a text stand in markup as it is. Everything that another player wrote has to pass through here; of a text that
/// is longer than a screen, the beginning remains.
std::string EscapeMarkup(std::string_view text);
/// Does the same for a name among other words: letters that run from the right leave those in their places, and a name
/// of digits is no number.
std::string NameInText(std::string_view name);
std::string UnescapeMarkup(std::string_view markup);
/// The text without the marks that turn the order of what follows, so that a planet's name leaves the coordinates
/// behind it alone. Escaped texts have none; names that labels show as plain text pass through here when they are read.
std::string WithoutDirectionMarks(std::string_view text);

/// Whether a tag is one of the markup's, with a value that it may have.
bool IsMarkupTag(std::string_view name, std::string_view value);

}  // namespace zorna
