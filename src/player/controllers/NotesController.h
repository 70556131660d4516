#pragma once

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "player/records/Notes.h"

namespace zorna {

class NoteDrafts;
class NotesModel;
class PlayerEndpoints;

/// What the player notes for himself. A draft keeps what he has written until the server has it.
class NotesController final : public Controller {
public:
    NotesController(ICancellationTokenFactory& tokens, PlayerEndpoints& api, NotesModel& model, NoteDrafts& drafts)
        : Controller(tokens)
        , m_api(api)
        , m_model(model)
        , m_drafts(drafts) {}

    Observable<NotesResponse> UpdatePlayerNotes();
    /// Reads what the server has of the note now.
    Observable<SuccessOrError<Note>> UpdateSinglePlayerNote(const Note& note);

    /// Adds a note. When this succeeds, the list holds what the player has written.
    Observable<SuccessOrError<>> AddNote(const Note& note);
    /// Saves no note that somebody has changed since its draft was begun: `FindOvertaking` gives it then.
    Observable<SuccessOrError<>> UpdateNote(const Note& note);
    /// What another device has made of the note since the player began to change it.
    std::optional<Note> FindOvertaking(const Note& draft) const;
    /// Removes a note, with what the player has changed in it. The list is not read again, as several notes may go one
    /// after the other.
    Observable<SuccessOrError<>> RemoveNote(std::int64_t noteId);
    /// Removes several notes. When the result comes, the list is fresh. Those that the server has removed are no longer
    /// marked; with the last one, the choosing ends.
    Observable<SuccessOrError<>> RemoveNotes(const std::vector<std::int64_t>& noteIds);

private:
    void Save(const Note& note, const Subject<SuccessOrError<>>& result);
    /// Makes a draft a new note of its own. The player goes on writing there.
    std::int64_t SetAside(const Note& draft);
    /// Makes what has been typed since a note was sent a change of the note that the server has now.
    void GoOnWith(const Note& sent, const ValueList<Note>& before);

    PlayerEndpoints& m_api;
    NotesModel& m_model;
    NoteDrafts& m_drafts;
    AnswersInOrder m_answers;
};

}  // namespace zorna
