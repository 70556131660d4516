#include "player/screens/notes/NotesPanel.h"

#include <algorithm>

#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "player/controllers/NotesController.h"
#include "player/models/NoteDrafts.h"
#include "player/models/NotesModel.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void NotesPanel::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {IsEditing() ? "LOCA_NETWORK_NOTICEEDIT" : "PlanetOverview.SideBar.Notes"});
}

void NotesPanel::OnCreated() {
    m_list->LoadWith([this] { return m_notes->UpdatePlayerNotes(); });
}

void NotesPanel::OnEnabled() {
    WhenAny(m_model->Notes(), m_model->SelectedNotes, m_model->NoteSelectionModeActive, m_model->IsEditModeActive)
        .Subscribe([this](Unit) { ShowNotes(); })
        .WhileEnabled(this);
    m_model->IsEditModeActive.Subscribe([this](bool) { RefreshHeader(); }).WhileEnabled(this);
}

void NotesPanel::OnDisabled() {
    StopOpening();
    m_model->ToggleNoteSelectionMode(false);
}

bool NotesPanel::IsEditing() const { return m_model != nullptr && m_model->IsEditModeActive.Value(); }
bool NotesPanel::IsChoosing() const { return m_model != nullptr && m_model->NoteSelectionModeActive.Value(); }

void NotesPanel::ShowNotes() {
    const std::vector<Note> drafts = m_drafts->All();
    std::vector<Note> notes;
    // New notes come first.
    std::ranges::copy_if(drafts, std::back_inserter(notes), [](const Note& draft) { return !draft.IsStored(); });
    for (const Note& stored : m_model->Notes().Value()) {
        const auto draft = std::ranges::find(drafts, stored.NoteId, &Note::NoteId);
        notes.push_back(draft != drafts.end() ? *draft : stored);
    }
    m_rows.Show(std::move(notes));
    m_deleteButton->SetInteractable(!m_model->SelectedNotes->empty());
    emit Changed();
}

QVariant NotesPanel::FaceOf(const Note& note) const {
    NoteFace face(note);
    face.IsDraft = m_drafts->Find(note.NoteId).has_value();
    face.IsChosen = m_model->SelectedNotes->contains(note.NoteId);
    face.IsBusy = m_opened == note.NoteId;
    return QVariant::fromValue(face);
}

void NotesPanel::WriteNew() { Write(std::nullopt); }

void NotesPanel::Write(const std::optional<Note>& note) {
    StopOpening();
    m_model->SelectedNote = note;
    m_model->IsEditModeActive = true;
}

void NotesPanel::Press(int row) {
    m_rows.With(row, [this](const Note& pressed) {
        const std::int64_t id = pressed.NoteId;
        if (IsChoosing()) {
            m_model->Mark(id, !m_model->SelectedNotes->contains(id));
        } else if (!pressed.IsStored()) {
            Write(id == Note::NotStored ? std::nullopt : std::optional(Note{.NoteId = id}));
        } else if (id != m_opened) {
            Open(id);
        }
    });
}

void NotesPanel::Hold(int row) {
    m_rows.With(row, [this](const Note& held) {
        if (!IsChoosing()) {
            SetChoosing(true);
            m_model->Mark(held.NoteId, true);
        }
    });
}

/// Opens a note as the server has it now, for it may have been changed elsewhere.
void NotesPanel::Open(std::int64_t noteId) {
    m_opened = noteId;
    ShowNotes();
    m_opening = FirstOrNone(m_notes->UpdateSinglePlayerNote({.NoteId = noteId}))
                    .Subscribe([this](const std::optional<SuccessOrError<Note>>& note) {
                        m_opened.reset();
                        if (IsSuccess(note)) {
                            m_model->SelectedNote = note->Success();
                            m_model->IsEditModeActive = true;
                        } else {
                            ShowNotes();
                            if (note) {
                                m_toasts->ShowError(*note);
                                // The note may have been deleted on another device, so the list is read again.
                                m_list->Refresh();
                            }
                        }
                    });
}

void NotesPanel::StopOpening() {
    m_opening.Dispose();
    m_opened.reset();
}

void NotesPanel::OnNavigateBack() {
    m_model->SelectedNote = std::nullopt;
    m_model->IsEditModeActive = false;
}

void NotesPanel::SetChoosing(bool isChoosing) {
    StopOpening();
    m_model->ToggleNoteSelectionMode(isChoosing);
}

void NotesPanel::ChooseAll() {
    std::set<std::int64_t> all;
    for (const Note& note : m_rows.Records()) {
        all.insert(note.NoteId);
    }
    m_model->SelectedNotes = std::move(all);
}

void NotesPanel::Delete() {
    auto* question = m_modals->Create<GenericYesNoModal>();
    if (question == nullptr) {
        return;
    }
    const std::vector<std::int64_t> marked(m_model->SelectedNotes->begin(), m_model->SelectedNotes->end());
    question->SetContentLocaKey("Notes.Delete.Confirm", {static_cast<std::int64_t>(marked.size())});
    question->SetDestructive();
    question->Ask([notes = m_notes.Get(), toasts = m_toasts.Get(), marked] {
        return notes->RemoveNotes(marked).Map([=](const SuccessOrError<>& result) {
            if (!result.IsSuccess()) {
                toasts->ShowError(result);
            }
            return Unit{};
        });
    });
}

}  // namespace zorna

#include "moc_NotesPanel.cpp"
