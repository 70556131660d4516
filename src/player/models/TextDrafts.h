#pragma once

#include "core/streams/Observable.h"
#include "player/models/DraftFile.h"

namespace zorna {

/// A text that the player has begun, and the name of what it is for.
struct TextDraft {
    std::string Name;
    std::string Text;
    /// What the server had when the player began to change it.
    std::string Begun;
    bool operator==(const TextDraft&) const = default;
};
template <>
const RecordTable& Wire<TextDraft>();

/// Letters and other long texts that the player has written and not sent yet.
class TextDrafts final {
public:
    explicit TextDrafts(const PlayerModel& player)
        : m_file(player, "Texts") {}

    /// The draft of this name; empty when there is none.
    std::string Find(const std::string& name);
    /// What the server had when the player began to change this text.
    std::string FindBegun(const std::string& name);
    /// Keeps a draft; an empty text is forgotten.
    void Keep(const std::string& name, std::string text, std::string begun = {});
    /// A text that is on its way is no draft any more, also when the app ends meanwhile: nobody shall get it twice. It
    /// is one again when `sending` ends without a value.
    void Send(const std::string& name, const Observable<Unit>& sending);

private:
    TextDraft Of(const std::string& name);

    DraftFile<TextDraft> m_file;
    Lifetime m_lifetime;
};

}  // namespace zorna
