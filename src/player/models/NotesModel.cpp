#include "player/models/NotesModel.h"

#include <algorithm>

namespace zorna {

NotesModel::NotesModel() {
    NotesResponse
        .Subscribe([this](const auto& response) {
            if (IsSuccess(response)) {
                m_notes = response->Success();
                SelectedNotes.Change([this](std::set<std::int64_t>& marked) {
                    return std::erase_if(marked, [this](std::int64_t id) {
                        return Note{.NoteId = id}.IsStored() &&
                               std::ranges::count(m_notes.Value(), id, &Note::NoteId) == 0;
                    }) > 0;
                });
            }
        })
        .AddTo(m_lifetime);
}

void NotesModel::ToggleNoteSelectionMode(bool isSelectionModeActive) {
    SelectedNotes = std::set<std::int64_t>();
    NoteSelectionModeActive = isSelectionModeActive;
}

void NotesModel::Mark(std::int64_t noteId, bool isMarked) {
    SelectedNotes.Change([=](std::set<std::int64_t>& marked) {
        return isMarked ? marked.insert(noteId).second : marked.erase(noteId) > 0;
    });
}

}  // namespace zorna
