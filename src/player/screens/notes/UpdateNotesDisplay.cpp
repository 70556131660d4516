#include "player/screens/notes/UpdateNotesDisplay.h"

#include <algorithm>

#include "core/streams/Combine.h"
#include "player/controllers/NotesController.h"
#include "player/models/NoteDrafts.h"
#include "player/models/NotesModel.h"
#include "ui/choices/dropdowns/DataDropdown.h"
#include "ui/inputs/fields/InputField.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

const Injects<UpdateNotesDisplay> kInjects;

}  // namespace

void UpdateNotesDisplay::InjectDependencies(
    NotesController& notes, NotesModel& model, NoteDrafts& drafts, ToolTipController& toasts) {
    m_notes = &notes;
    m_model = &model;
    m_drafts = &drafts;
    m_toasts = &toasts;
}

void UpdateNotesDisplay::OnEnabled() {
    Component::OnEnabled();
    m_model->SelectedNote
        .Subscribe([this](const std::optional<Note>&) {
            const Note stored = Stored();
            Show(m_drafts->Find(stored.NoteId).value_or(stored));
        })
        .WhileEnabled(this);
}

Note UpdateNotesDisplay::Stored() const { return m_model->SelectedNote->value_or(Note()); }

void UpdateNotesDisplay::Show(const Note& note) {
    m_typing.Dispose();
    m_priority->Clear();
    for (const PriorityType priority : GetValues<PriorityType>()) {
        if (priority != PriorityType::Unknown) {
            m_priority->AddKey(GetLocaKey(priority), {}, {}, priority);
        }
    }
    m_priority->Select<PriorityType>(note.Priority);
    m_subject->SetText(QString::fromStdString(note.Subject));
    m_text->SetText(QString::fromStdString(note.Text));
    m_saveButton->SetInteractable(true);
    m_typing =
        WhenAny(m_subject->OnValueChanged(), m_text->OnValueChanged(), m_priority->ActiveItem).Subscribe([this](Unit) {
            KeepDraft();
        });
}

Note UpdateNotesDisplay::Written() const {
    const auto* priority = m_priority->GetAdditionalData<PriorityType>(m_priority->ActiveIndex());
    return {.NoteId = Stored().NoteId,
        .Priority = priority != nullptr ? *priority : Stored().Priority,
        .Subject = m_subject->Text().toStdString(),
        .Text = m_text->Text().toStdString()};
}

void UpdateNotesDisplay::KeepDraft() {
    const Note written = Written();
    m_isChanged = written != Stored();
    if (m_isChanged) {
        m_drafts->Keep(written);
    } else {
        m_drafts->Forget(written.NoteId);
    }
    emit Changed();
}

void UpdateNotesDisplay::Discard() { Show(Stored()); }

void UpdateNotesDisplay::Save() {
    const Note note = Written();
    const bool isNew = note.NoteId == Note::NotStored;
    BusyUntil(*m_saveButton, isNew ? m_notes->AddNote(note) : m_notes->UpdateNote(note),
        [this, note](const SuccessOrError<>& result) {
            if (result.IsSuccess()) {
                OnSaved(note);
            } else {
                m_toasts->ShowError(result);
            }
        })
        .WhileEnabled(this);
}

void UpdateNotesDisplay::OnSaved(const Note& note) {
    Note written = Written();
    m_typing.Dispose();
    m_drafts->Forget(note.NoteId);
    if (written == note) {
        m_model->SelectedNote = std::nullopt;
        m_model->IsEditModeActive = false;
        return;
    }
    // What was typed meanwhile changes the note that is there now.
    const auto& notes = m_model->Notes().Value();
    const auto stored = std::ranges::find_if(notes, [&](const Note& each) {
        return each.NoteId == note.NoteId || (note.NoteId == Note::NotStored && each.SaysTheSameAs(note));
    });
    written.NoteId = stored != notes.end() ? stored->NoteId : note.NoteId;
    m_drafts->Keep(written);
    m_model->SelectedNote.SetValueAndNotify(stored != notes.end() ? std::optional(*stored) : std::nullopt);
}

}  // namespace zorna

#include "moc_UpdateNotesDisplay.cpp"
