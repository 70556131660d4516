#pragma once

#include "core/collections/Texts.h"
#include "core/formatting/ForumTags.h"

namespace zorna {

/// A text in forum markup that is read piece by piece, for laying out all of a long one would keep the player waiting:
///
///     for (ForumText text(message); text.HasMore();) { Show(BBCodeReplacer::GetParsedString(text.Next())); }
///
/// Each piece stands by itself: tags that go on behind it end there and begin again in the next one.
class ForumText {
public:
    explicit ForumText(std::string_view text = {});

    bool HasMore() const { return m_place < m_text.size(); }
    /// The next piece of the text. It is cut at a blank where there is one near, and never inside a tag, an address or
    /// a letter.
    std::string Next(std::size_t most = kLongestPiece);
    /// All that has not been read yet.
    std::string Rest();

    /// The beginning of a text without its tags, for a row that shows no more.
    static std::string InOneLine(std::string_view text, std::size_t most = kLongestPiece);

private:
    std::size_t FindCut(std::size_t most) const;
    /// Reads on to this place.
    std::string Take(std::size_t end);

    std::string m_text;
    std::vector<PlacedForumTag> m_tags;
    std::size_t m_place = 0;
    std::size_t m_nextTag = 0;
    /// The tags that are open at this place, by their positions.
    std::vector<std::size_t> m_open;
};

}  // namespace zorna
