#pragma once

#include "player/records/Notes.h"
#include "player/screens/notes/NoteFace.h"
#include "ui/navigation/panels/BaseSubPanel.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"
#include "ui/scrolling/RecordRows.h"

namespace zorna {

class ButtonSimple;
class LoadedList;
class ModalFactory;
class NoteDrafts;
class NotesController;
class NotesModel;
class ToolTipController;

/// The player's notes, and the place where he writes one. What he is doing stands in the model, so he finds it again.
class NotesPanel : public BaseSubPanel, public IBackTargetOverrideable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    Q_PROPERTY(zorna::ButtonSimple* deleteButton MEMBER m_deleteButton)
    /// With a `NoteFace` each.
    Q_PROPERTY(QAbstractItemModel* rows READ Rows CONSTANT)
    Q_PROPERTY(bool editing READ IsEditing NOTIFY Changed)
    Q_PROPERTY(bool choosing READ IsChoosing NOTIFY Changed)
    Q_PROPERTY(bool filled READ HasNotes NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void WriteNew();
    /// Opens the note in a row, or marks it.
    Q_INVOKABLE void Press(int row);
    Q_INVOKABLE void Hold(int row);
    Q_INVOKABLE void Choose() { SetChoosing(true); }
    Q_INVOKABLE void ChooseAll();
    Q_INVOKABLE void EndChoice() { SetChoosing(false); }
    Q_INVOKABLE void Delete();

    /// A step back leads from the note to the list first.
    bool CanNavigateBack() const override { return !IsEditing(); }
    void OnNavigateBack() override;

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    QAbstractItemModel* Rows() { return &m_rows; }
    bool IsEditing() const;
    bool IsChoosing() const;
    bool HasNotes() const { return m_rows.rowCount() > 0; }
    void SetChoosing(bool isChoosing);
    void ShowNotes();
    QVariant FaceOf(const Note& note) const;
    void Open(std::int64_t noteId);
    /// Opens the editor with a note; none stands for a new one.
    void Write(const std::optional<Note>& note);
    /// Drops the note that is being opened, as the player has begun something else.
    void StopOpening();

    Service<NotesController> m_notes{this};
    Service<NotesModel> m_model{this};
    Service<const NoteDrafts> m_drafts{this};
    Service<ModalFactory> m_modals{this};
    Service<ToolTipController> m_toasts{this};
    LoadedList* m_list = nullptr;
    ButtonSimple* m_deleteButton = nullptr;
    RecordRows<Note> m_rows{&Note::NoteId, [this](const Note& note) { return FaceOf(note); }};
    /// The note that is being opened.
    std::optional<std::int64_t> m_opened;
    Subscription m_opening;
};

}  // namespace zorna
