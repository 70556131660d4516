#pragma once

#include <functional>

#include "player/models/DraftFile.h"
#include "player/records/Notes.h"

namespace zorna {

/// The notes that the player has written and the server does not have yet.
class NoteDrafts final {
public:
    explicit NoteDrafts(const PlayerModel& player)
        : m_file(player, "Notes")
        , m_begun(player, "NotesBegun") {}

    /// Each with the id of its note.
    std::vector<Note> All() const { return m_file.All(); }
    /// Of the note with this id, or of the new one.
    std::optional<Note> Find(std::int64_t noteId) const;
    /// `stored` is what the server had when the player began to change it; later ones change nothing about that.
    void Keep(const Note& draft, const Note& stored = {});
    /// What the player has made the draft of.
    std::optional<Note> FindBegun(std::int64_t noteId) const;
    void Forget(std::int64_t noteId);
    /// Keeps it as a new note of its own, whose id is given.
    std::int64_t SetAside(const Note& draft);
    /// Forgets the drafts that the server has got all the same, though the player did not wait for the answer.
    void ForgetStored(const std::vector<Note>& stored);

private:
    void ForgetThose(const std::function<bool(const Note&)>& isDone);

    /// Read when it is asked first.
    mutable DraftFile<Note> m_file;
    /// Of those that the server has: what they were.
    mutable DraftFile<Note> m_begun;
};

}  // namespace zorna
