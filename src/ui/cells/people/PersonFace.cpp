#include "ui/cells/people/PersonFace.h"

#include <algorithm>

#include "api/records/PlayerActivity.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Players.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "core/values/GameColor.h"
#include "player/records/Player.h"
#include "player/records/StatusPlayer.h"
#include "ui/cells/people/PlayerStatus.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

void Join(QString& text, const char* separator, const std::string& next) {
    text += (text.isEmpty() ? "" : separator) + QString::fromStdString(next);
}

}  // namespace

PersonFace::PersonFace(const PlayerName& name, const std::vector<OccupierStatusType>& status, HPRankType rank)
    : Name(QString::fromStdString(name.NameWithoutFlag()))
    , IsBanned(std::ranges::find(status, OccupierStatusType::Banned) != status.end()) {
    if (PlayerName::ShouldShowFlag()) {
        Flag = QString::fromStdString(name.Language().FlagSprite());
    }
    SetStatus(status);
    if (rank != HPRankType::Unknown) {
        Rank = QString::fromStdString(GetSpriteName(rank));
        RankName = QString::fromStdString(Localize(rank));
    }
}

PersonFace::PersonFace(const std::string& name, PlayerType type, std::int64_t id)
    : PlayerId(type == PlayerType::Player ? id : 0)
    , Name(QString::fromStdString(name)) {}

PersonFace::PersonFace(const StatusPlayer& player)
    : PersonFace(player.Name, player.Status, ToEnum(player.RankId, HPRankType::Unknown)) {
    PlayerId = player.Type != PlayerType::Npc ? player.Id : 0;
    if (player.Alliance) {
        SetAlliance(player.Alliance->AllianceTag);
    }
    SetPosition(player.Highscore ? player.Highscore->Position : 0);
}

PersonFace::PersonFace(const Player& player)
    : PersonFace(player.Name, player.Status, player.RankId) {
    ProfileId = player.PlatformUserId;
    PlayerId = player.Id;
    if (player.Alliance) {
        SetAlliance(player.Alliance->Tag);
    }
    SetPosition(player.Highscore ? player.Highscore->Position : 0);
}

PersonFace& PersonFace::SetStatus(const std::vector<OccupierStatusType>& status, bool isBuddy) {
    const auto shown = ShownOf(status, isBuddy);
    Tone = shown.empty() ? "heading" : ToText(shown.front()->Tone);
    Status.clear();
    Marks.clear();
    for (const PlayerStatus* each : shown) {
        Join(Status, ", ", WordTables::Text(std::string(each->WordKey)));
        if (each->Type != OccupierStatusType::Banned) {
            Join(Marks, " ", GameColor::InThemeColor(each->Tone, Localize(each->Type)));
        }
    }
    // The name of a banned player is struck through. His mark only joins others.
    if (IsBanned && !Marks.isEmpty()) {
        Marks.prepend(QString::fromStdString("<s>" + Localize(OccupierStatusType::Banned) + "</s> "));
    }
    return *this;
}

PersonFace& PersonFace::SetAlliance(const std::string& tag, bool isOwn) {
    Tag = QString::fromStdString(tag);
    IsAlly = isOwn;
    return *this;
}

PersonFace& PersonFace::SetAlliance(const zorna::Alliance& alliance, bool isOwn) {
    Alliance = AllianceFace(alliance);
    return SetAlliance(alliance.Tag, isOwn);
}

PersonFace& PersonFace::SetPosition(std::int64_t position) {
    Position = position > 0 ? QString::fromStdString("#" + ToStringWithCulture(position)) : QString();
    return *this;
}

PersonFace& PersonFace::SetActivity(const std::optional<General::Activity>& activity) {
    IsOnline = General::IsOnline(activity);
    return *this;
}

QString PersonFace::Standing() const {
    return Position.isEmpty()
               ? QString()
               : QString::fromStdString(WordTables::Text("PlanetOverview.SideBar.Highscore")) + " " + Position;
}

QString PersonFace::Presence() const {
    return IsOnline ? QString::fromStdString(WordTables::Text("Settings.TargetType.Active")) : QString();
}

}  // namespace zorna

#include "moc_PersonFace.cpp"
