#include "player/screens/notes/NoteFace.h"

#include "core/enums/EnumAttributeReaders.h"
#include "core/localization/WordTables.h"
#include "player/records/Notes.h"

namespace zorna {
namespace {

/// A row shows less of it.
constexpr std::size_t kPreviewLength = 600;

QString FirstLine(const std::string& text) {
    return QString::fromUtf8(text.data(), static_cast<qsizetype>(std::min(text.size(), kPreviewLength))).simplified();
}

}  // namespace

NoteFace::NoteFace(const Note& note)
    : Subject(FirstLine(note.Subject))
    , Text(FirstLine(note.Text))
    , PriorityName(QString::fromStdString(WordTables::Text(GetLocaKey(note.Priority))))
    , Priority(static_cast<int>(note.Priority)) {}

}  // namespace zorna

#include "moc_NoteFace.cpp"
