#pragma once

#include "player/models/DraftFile.h"

namespace zorna {

/// A text that the player has begun, and the name of what it is for.
struct TextDraft {
    std::string Name;
    std::string Text;
    bool operator==(const TextDraft&) const = default;
};
template <>
const RecordTable& Wire<TextDraft>();

/// Letters and other long texts that the player has written and not sent yet.
class TextDrafts final {
public:
    explicit TextDrafts(const PlayerModel& player)
        : m_file(player, "Texts") {}

    /// Empty when there is none.
    std::string Find(const std::string& name);
    /// An empty one is forgotten.
    void Keep(const std::string& name, std::string text);

private:
    DraftFile<TextDraft> m_file;
};

}  // namespace zorna
