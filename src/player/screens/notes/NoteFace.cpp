#include "player/screens/notes/NoteFace.h"

#include "core/collections/Texts.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Players.h"
#include "core/localization/WordTables.h"
#include "player/records/Notes.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

/// How much of a note is read for its row, which shows even less.
constexpr std::size_t kPreviewLength = 600;

QString FirstLine(std::string_view text) { return ToText(BeginOf(text, kPreviewLength)).simplified(); }

}  // namespace

NoteFace::NoteFace(const Note& note)
    : Subject(FirstLine(note.Subject))
    , Text(FirstLine(note.Text))
    , PriorityName(QString::fromStdString(WordTables::Text(GetLocaKey(note.Priority))))
    , Priority(static_cast<int>(note.Priority)) {}

}  // namespace zorna

#include "moc_NoteFace.cpp"
