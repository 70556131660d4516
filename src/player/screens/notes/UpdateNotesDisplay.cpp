#include "player/screens/notes/UpdateNotesDisplay.h"

#include "core/enums/Players.h"
#include "core/streams/Combine.h"
#include "player/controllers/NotesController.h"
#include "player/models/NoteDrafts.h"
#include "player/models/NotesModel.h"
#include "ui/cells/forms/WhichText.h"
#include "ui/choices/dropdowns/DataDropdown.h"
#include "ui/inputs/fields/InputField.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void UpdateNotesDisplay::OnEnabled() {
    m_model->SelectedNote
        .Subscribe([this](const std::optional<Note>& note) {
            m_stored = note.value_or(Note());
            Fill(m_stored);
            // The note is compared as the editor gives it back: editors have line ends and blanks of their own, which
            // are no change of the player's.
            m_stored = Written();
            Show(m_drafts->Find(m_stored.NoteId).value_or(m_stored));
        })
        .WhileEnabled(this);
}

void UpdateNotesDisplay::Fill(const Note& note) {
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
}

void UpdateNotesDisplay::Show(const Note& note) {
    Fill(note);
    m_typing =
        WhenAny(m_subject->OnValueChanged(), m_text->OnValueChanged(), m_priority->ActiveItem).Subscribe([this](Unit) {
            KeepDraft();
        });
}

Note UpdateNotesDisplay::Written() const {
    const auto* priority = m_priority->GetAdditionalData<PriorityType>(m_priority->ActiveIndex());
    return {.NoteId = m_stored.NoteId,
        .Priority = priority != nullptr ? *priority : m_stored.Priority,
        .Subject = m_subject->Text().toStdString(),
        .Text = m_text->Text().toStdString()};
}

void UpdateNotesDisplay::KeepDraft() {
    const Note written = Written();
    m_isChanged = written != m_stored;
    if (m_isChanged) {
        m_drafts->Keep(written, m_model->SelectedNote->value_or(Note()));
    } else {
        m_drafts->Forget(written.NoteId);
    }
    emit Changed();
}

void UpdateNotesDisplay::Discard() { Show(m_stored); }

void UpdateNotesDisplay::AskWhich(const Note& now) {
    const auto told = [](const Note& note) { return note.Subject + "\n" + note.Text; };
    const auto save = [self = QPointer(this), now] {
        if (self) {
            self->m_drafts->Forget(now.NoteId);
            self->m_drafts->Keep(self->Written(), now);
            self->Save();
        }
    };
    const auto discard = [drafts = m_drafts.Get(), model = m_model.Get(), now] {
        drafts->Forget(now.NoteId);
        model->SelectedNote.SetValueAndNotify(now);
    };
    WhichText{told(now), told(Written()), save, discard}.Ask(*m_modals);
}

void UpdateNotesDisplay::Save() {
    const Note note = Written();
    if (note.IsStored()) {
        // The player may have changed nothing, and still have an old version before him.
        m_drafts->Keep(note, m_model->SelectedNote->value_or(Note()));
    }
    BusyUntil(*m_saveButton, note.IsStored() ? m_notes->UpdateNote(note) : m_notes->AddNote(note),
        [this, note](const SuccessOrError<>& result) {
            if (const auto now = m_notes->FindOvertaking(note); now && !result.IsSuccess()) {
                AskWhich(*now);
            } else if (!result.IsSuccess()) {
                m_toasts->ShowError(result);
            } else if (Written().SaysTheSameAs(note)) {
                m_model->SelectedNote = std::nullopt;
                m_model->IsEditModeActive = false;
            }
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_UpdateNotesDisplay.cpp"
