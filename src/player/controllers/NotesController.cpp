#include "player/controllers/NotesController.h"

#include <algorithm>

#include "api/endpoints/PlayerEndpoints.h"
#include "api/requests/PublishOrder.h"
#include "core/streams/FirstOrNone.h"
#include "player/models/NoteDrafts.h"
#include "player/models/NotesModel.h"

namespace zorna {

Observable<NotesResponse> NotesController::UpdatePlayerNotes() {
    return Request<NotesResponse>([this](std::stop_token ct) { return m_api.GetPlayerNotes(ct); })
        .StoreNewest(m_answers,
            [this](const NotesResponse& response) {
                if (response.IsSuccess()) {
                    m_drafts.ForgetStored(response.Success());
                    for (const Note& draft : m_drafts.All()) {
                        // The note was deleted on another device, so its draft becomes a new note.
                        if (draft.IsStored() &&
                            std::ranges::count(response.Success(), draft.NoteId, &Note::NoteId) == 0) {
                            SetAside(draft);
                        }
                    }
                }
                m_model.NotesResponse = response;
            })
        .Execute();
}

Observable<SuccessOrError<Note>> NotesController::UpdateSinglePlayerNote(const Note& note) {
    return Request<SuccessOrError<Note>>([this, id = note.NoteId](std::stop_token ct) {
        return m_api.GetSinglePlayerNote(id, ct);
    }).Execute();
}

std::int64_t NotesController::SetAside(const Note& draft) {
    const auto& written = m_model.SelectedNote.Value();
    const bool isWritten = m_model.IsEditModeActive.Value() && written.value_or(Note()).NoteId == draft.NoteId;
    const std::int64_t id = m_drafts.SetAside(draft);
    if (isWritten) {
        m_model.SelectedNote = Note{.NoteId = id};
    }
    return id;
}

void NotesController::GoOnWith(const Note& sent, const ValueList<Note>& before) {
    const auto& notes = m_model.Notes().Value();
    const auto stored = std::ranges::find_if(notes, [&](const Note& each) {
        return sent.IsStored()
                   ? each.NoteId == sent.NoteId
                   : each.SaysTheSameAs(sent) && std::ranges::count(before, each.NoteId, &Note::NoteId) == 0;
    });
    std::optional<Note> draft = m_drafts.Find(sent.NoteId);
    if (draft && draft->SaysTheSameAs(sent)) {
        m_drafts.Forget(sent.NoteId);
    } else if (draft && stored != notes.end()) {
        m_drafts.Forget(sent.NoteId);
        draft->NoteId = stored->NoteId;
        m_drafts.Keep(*draft, *stored);
    }
    const auto& written = m_model.SelectedNote.Value();
    if (written && written->NoteId == sent.NoteId && stored != notes.end()) {
        m_model.SelectedNote = *stored;
    }
}

Observable<SuccessOrError<>> NotesController::AddNote(const Note& note) {
    Note sent = note;
    if (note.NoteId == Note::NotStored) {
        // The new note gets an id of its own, so that the player can begin the next one before the server has this one.
        sent.NoteId = SetAside(note);
    }
    const ValueList<Note> before = m_model.Notes().Value();
    return Request<SuccessOrError<>>(
        [this, note](std::stop_token ct) { return m_api.PostCreateNote(note.Subject, note.Text, note.Priority, ct); })
        .WithResponse<Success>(kAnySuccess, Then([this] { return UpdatePlayerNotes(); }))
        .RecognisedBy([this] { return UpdatePlayerNotes(); },
            [=](const ValueList<Note>& notes) {
                return std::ranges::any_of(notes, [&](const Note& each) {
                    return each.SaysTheSameAs(note) && std::ranges::count(before, each.NoteId, &Note::NoteId) == 0;
                });
            })
        .OnDone([=, this](const SuccessOrError<>& result) {
            if (result.IsSuccess()) {
                GoOnWith(sent, before);
            }
        })
        .Execute();
}

std::optional<Note> NotesController::FindOvertaking(const Note& draft) const {
    const std::optional<Note> begun = m_drafts.FindBegun(draft.NoteId);
    const auto& notes = m_model.Notes().Value();
    const auto now = std::ranges::find(notes, draft.NoteId, &Note::NoteId);
    const bool isOther = begun && now != notes.end() && !now->SaysTheSameAs(*begun) && !now->SaysTheSameAs(draft);
    return isOther ? std::optional(*now) : std::nullopt;
}

Observable<SuccessOrError<>> NotesController::UpdateNote(const Note& note) {
    const Subject<SuccessOrError<>> result;
    FirstOrNone(UpdatePlayerNotes())
        .Subscribe([this, note, result, look = HoldPauses()](const std::optional<NotesResponse>& now) {
            if (!now) {
                result.OnCompleted();
            } else if (!now->IsSuccess()) {
                PublishOrder(result, SuccessOrError<>(General::Error(now->LocalizedError().Key)));
            } else if (FindOvertaking(note)) {
                PublishOrder(result, SuccessOrError<>(General::Error("Notes.Unsaved")));
            } else {
                Save(note, result);
            }
        })
        .AddTo(m_lifetime);
    return result;
}

void NotesController::Save(const Note& note, const Subject<SuccessOrError<>>& result) {
    RequestOptions<Notes::ResourceNotFoundError, General::Error> gone;
    gone.Map = [](const Notes::ResourceNotFoundError& error) { return General::Error(error.LocalizedError().Key); };
    gone.Continuation = Then([this] { return UpdatePlayerNotes(); });
    Request<SuccessOrError<>>([this, note](std::stop_token ct) {
        return m_api.PatchNote(note.NoteId, note.Subject, note.Text, note.Priority, ct);
    })
        .WithResponse<Success>(204, Then([this] { return UpdatePlayerNotes(); }))
        .WithResponse(404, std::move(gone))
        .RecognisedBy([this] { return UpdatePlayerNotes(); },
            [this, note](const ValueList<Note>& notes) {
                const auto stored = std::ranges::find(notes, note.NoteId, &Note::NoteId);
                const bool isStored = stored != notes.end() && stored->SaysTheSameAs(note);
                // When somebody else has changed the note by now, it does not show whether this change was saved.
                return FindOvertaking(note) ? Fate::Unknown : DoneIf(isStored);
            })
        .OnDone([this, note](const SuccessOrError<>& result) {
            if (result.IsSuccess()) {
                GoOnWith(note, {});
            }
        })
        .Execute(result);
}

Observable<SuccessOrError<>> NotesController::RemoveNote(std::int64_t noteId) {
    if (!Note{.NoteId = noteId}.IsStored()) {
        m_drafts.Forget(noteId);
        return AtEndOfFrame<SuccessOrError<>>(true);
    }
    return Request<SuccessOrError<>>([this, noteId](std::stop_token ct) { return m_api.DeleteNote(noteId, ct); })
        // Another device has deleted the note already.
        .WithResponse<Success>(404)
        .RecognisedBy([this] { return UpdatePlayerNotes(); },
            [noteId](const ValueList<Note>& notes) { return std::ranges::count(notes, noteId, &Note::NoteId) == 0; })
        .OnDone([this, noteId](const SuccessOrError<>& result) {
            if (result.IsSuccess()) {
                m_drafts.Forget(noteId);
            }
        })
        .Execute();
}

Observable<SuccessOrError<>> NotesController::RemoveNotes(const std::vector<std::int64_t>& noteIds) {
    struct Removal {
        std::size_t Left;
        SuccessOrError<> Result = Success();
        Subject<SuccessOrError<>> Told;
    };
    const auto removal = std::make_shared<Removal>(Removal{noteIds.size()});
    for (const std::int64_t id : noteIds) {
        FirstOrNone(RemoveNote(id))
            .Subscribe([this, id, removal](const std::optional<SuccessOrError<>>& result) {
                if (IsSuccess(result)) {
                    m_model.Mark(id, false);
                } else if (result && removal->Result.IsSuccess()) {
                    removal->Result = *result;
                }
                if (--removal->Left == 0) {
                    UpdatePlayerNotes()
                        .OnEnd([this, removal] {
                            if (removal->Result.IsSuccess() && m_model.SelectedNotes->empty()) {
                                m_model.ToggleNoteSelectionMode(false);
                            }
                            PublishOrder(removal->Told, removal->Result);
                        })
                        .AddTo(m_lifetime);
                }
            })
            .AddTo(m_lifetime);
    }
    return removal->Told;
}

}  // namespace zorna
