#include "player/screens/notes/UpdateNotesDisplay.h"

#include "core/collections/Texts.h"
#include "core/enums/Players.h"
#include "core/streams/Combine.h"
#include "player/controllers/NotesController.h"
#include "player/models/NoteDrafts.h"
#include "player/models/NotesModel.h"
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
            // Editors have line ends and blanks of their own, which are no change of the player's.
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
    Judge();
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

/// Nobody wants to remember nothing.
void UpdateNotesDisplay::Judge() {
    const Note written = Written();
    m_saveButton->SetInteractable(written.IsStored() || !IsBlank(written.Subject) || !IsBlank(written.Text));
}

void UpdateNotesDisplay::KeepDraft() {
    Judge();
    const Note written = Written();
    m_isChanged = written != m_stored;
    if (m_isChanged) {
        m_drafts->Keep(written);
    } else {
        m_drafts->Forget(written.NoteId);
    }
    emit Changed();
}

void UpdateNotesDisplay::Discard() { Show(m_stored); }

void UpdateNotesDisplay::Save() {
    const Note note = Written();
    BusyUntil(*m_saveButton, note.IsStored() ? m_notes->UpdateNote(note) : m_notes->AddNote(note),
        [this, note](const SuccessOrError<>& result) {
            if (!result.IsSuccess()) {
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
