#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace zorna {

/// What a tag of the forum becomes in the markup of labels.
struct ForumTag {
    std::string_view Name;
    /// The markup's tag whose value this one takes; none for a tag without a value.
    std::string_view ValueOf;
    /// What the tag begins with, with {0} for the value and {1} for the colour of places and links.
    std::string_view Begin;
    std::string_view End;
};

/// A tag where it stands in a text.
struct PlacedForumTag {
    const ForumTag* Tag;
    std::size_t Begin;
    std::size_t End;
    std::string Value;
    bool IsClosing;
    /// Whether the tag's other half is there too; otherwise it is text.
    bool IsPaired = false;
};

/// The text in the form in which `FindForumTags` reads it: with characters in place of references, and points in place
/// of the marks of lists.
std::string TidyForumText(std::string_view text);
/// The tags whose other halves are there too, one inside the other. Whatever else looks like a tag is text.
std::vector<PlacedForumTag> FindForumTags(std::string_view text);

}  // namespace zorna
