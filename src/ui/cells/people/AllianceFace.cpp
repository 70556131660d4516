#include "ui/cells/people/AllianceFace.h"

namespace zorna {

AllianceFace::AllianceFace(const Alliance& alliance)
    : Record(alliance)
    , Name(QString::fromStdString(alliance.Name.NameWithoutFlag()))
    , Tag(QString::fromStdString(alliance.Tag)) {
    if (PlayerName::ShouldShowFlag()) {
        Flag = QString::fromStdString(alliance.Name.Language().FlagSprite());
    }
}

}  // namespace zorna

#include "moc_AllianceFace.cpp"
