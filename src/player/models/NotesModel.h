#pragma once

#include <set>

#include "core/streams/ReactiveProperty.h"
#include "player/records/Notes.h"

namespace zorna {

/// The player's notes, and what he is doing with them. It outlives the screen, which opens where he has left it.
class NotesModel final {
public:
    NotesModel();

    // What the server has answered last
    ReactiveProperty<std::optional<zorna::NotesResponse>> NotesResponse;
    /// The notes that follow from these answers. A failure leaves what was known.
    const ReactiveProperty<ValueList<Note>>& Notes() const { return m_notes; }

    /// The note that is being changed; none while a new one is written.
    ReactiveProperty<std::optional<Note>> SelectedNote;
    ReactiveProperty<bool> IsEditModeActive;
    /// The ids of the notes that are marked, to delete them.
    ReactiveProperty<std::set<std::int64_t>> SelectedNotes;
    ReactiveProperty<bool> NoteSelectionModeActive;

    /// Begins or ends the choosing of notes. Nothing is marked then.
    void ToggleNoteSelectionMode(bool isSelectionModeActive);
    void Mark(std::int64_t noteId, bool isMarked);

private:
    ReactiveProperty<ValueList<Note>> m_notes;
    Lifetime m_lifetime;
};

}  // namespace zorna
