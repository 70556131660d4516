#include "player/records/Notes.h"

#include "api/responses/CommonErrors.h"
#include "core/enums/Players.h"
#include "core/formatting/AsWritten.h"
#include "core/json/Record.h"

namespace zorna {

bool Note::SaysTheSameAs(const Note& other) const {
    return Priority == other.Priority && IsAsWritten(Subject, other.Subject) && IsAsWritten(Text, other.Text);
}

template <>
const RecordTable& Wire<Note>() {
    static const RecordTable table = TableFor<Note>({
        {"id", &Note::NoteId},
        {"priority", &Note::Priority},
        {"subject", &Note::Subject},
        {"text", &Note::Text},
    });
    return table;
}

template <>
const EnumTable& TableOf<Notes::ResourceNotFoundErrorType>() {
    static const auto table = NotFoundTable<Notes::ResourceNotFoundErrorType>("Notes.Errors.ResourceNotFound");
    return table;
}

}  // namespace zorna
