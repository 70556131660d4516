#pragma once

#include "player/records/Notes.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class DataDropdown;
class InputField;
class ModalFactory;
class NoteDrafts;
class NotesController;
class NotesModel;
class ToolTipController;
class WaitableButton;

/// Where a note is written. What the player types is kept on the device until the server has it.
class UpdateNotesDisplay : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(UpdateNotesDisplayBase)
    Q_PROPERTY(zorna::InputField* subject MEMBER m_subject)
    Q_PROPERTY(zorna::InputField* text MEMBER m_text)
    Q_PROPERTY(zorna::DataDropdown* priority MEMBER m_priority)
    Q_PROPERTY(zorna::WaitableButton* saveButton MEMBER m_saveButton)
    /// The text, the subject or the priority differs from what the server has.
    Q_PROPERTY(bool changed MEMBER m_isChanged NOTIFY Changed)

public:
    Q_INVOKABLE void Save();
    /// Goes back to what the server has.
    Q_INVOKABLE void Discard();

protected:
    void OnEnabled() override;

private:
    void Fill(const Note& note);
    void Show(const Note& note);
    /// The note as it is typed now.
    Note Written() const;
    void KeepDraft();
    /// Another device has changed the note since: asks the player which version counts.
    void AskWhich(const Note& now);

    Service<NotesController> m_notes{this};
    Service<NotesModel> m_model{this};
    Service<NoteDrafts> m_drafts{this};
    Service<ModalFactory> m_modals{this};
    Service<ToolTipController> m_toasts{this};
    InputField* m_subject = nullptr;
    InputField* m_text = nullptr;
    DataDropdown* m_priority = nullptr;
    WaitableButton* m_saveButton = nullptr;
    Subscription m_typing;
    /// What the server has, as the editor shows it.
    Note m_stored;
    bool m_isChanged = false;
};

}  // namespace zorna
