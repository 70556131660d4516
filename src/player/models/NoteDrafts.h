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

    /// The drafts, each with the id of its note.
    std::vector<Note> All() const { return m_file.All(); }
    /// The draft of the note with this id, or of the new one.
    std::optional<Note> Find(std::int64_t noteId) const;
    /// Keeps a draft. `stored` is what the server had when the player began to change the note; later calls do not
    /// change that.
    void Keep(const Note& draft, const Note& stored = {});
    /// What the server had when the player began to change this note.
    std::optional<Note> FindBegun(std::int64_t noteId) const;
    void Forget(std::int64_t noteId);
    /// Keeps a draft as a new note of its own, and gives its id.
    std::int64_t SetAside(const Note& draft);
    /// Forgets the drafts that the server has got all the same, though the player did not wait for the answer.
    void ForgetStored(const std::vector<Note>& stored);

private:
    void ForgetThose(const std::function<bool(const Note&)>& isDone);

    /// The drafts; they are read from the device when they are first asked for.
    mutable DraftFile<Note> m_file;
    /// The notes of the server of which there are drafts, as they were when the player began to change them.
    mutable DraftFile<Note> m_begun;
};

}  // namespace zorna
