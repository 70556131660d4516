#include "player/screens/highscore/HighscoreFace.h"

#include "core/enums/Classes.h"
#include "core/enums/Players.h"
#include "player/models/HighscoreModel.h"
#include "player/records/HighscoreAdt.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

/// The alliance without its class, which is told only when the alliance is opened.
Alliance AllianceOf(std::int64_t id, const std::string& tag, const std::string& name) {
    return {.Id = id, .Tag = tag, .ClassId = AllianceClass::Unknown, .Name = PlayerName(name)};
}

}  // namespace

HighscoreFace::HighscoreFace(const HighScoreResult& result, RankingType ranking)
    : Position(ToText(result.Position))
    , Rise(result.PreviousPosition > 0 ? static_cast<int>(result.PreviousPosition - result.Position) : 0)
    , Change(Rise != 0 ? ToText(std::int64_t{std::abs(Rise)}) : QString())
    , Points(ToText(result.Points)) {
    if (result.PlayerInfo) {
        // Players can only choose portraits.
        RemoteImageData picture = result.PlayerInfo->ImageData();
        picture.Domain = RemoteImageDataDomain::AvatarImages;
        Picture = QVariant::fromValue(picture);
    }
    // An entry may name both.
    if (ranking == RankingType::Alliance && result.Alliance) {
        ShowAlliance(*result.Alliance, result.ActionTypes());
    } else if (ranking == RankingType::Player && result.PlayerInfo) {
        ShowPlayer(*result.PlayerInfo, result.ActionTypes());
    }
}

QString HighscoreFace::Key() const {
    return Offer.Id == 0 ? Position : (IsOfAlliance() ? "alliance " : "player ") + QString::number(Offer.Id);
}

void HighscoreFace::ShowPlayer(const Highscores::Player& player, std::vector<ActionType> actions) {
    Person = PersonFace(player.PlayerName, player.PlayerStatus, player.PlayerRank);
    Person.PlayerId = player.Id;
    Person.ProfileId = player.PlatformUserId;
    if (const auto& own = player.AllianceInfo) {
        Person.SetAlliance(AllianceOf(own->Id, own->TagOfAlliance, own->NameOfAlliance));
    }
    if (player.HonorScore) {
        Honor = ToText(*player.HonorScore);
        IsDishonored = *player.HonorScore < 0;
    }
    Offer = {player.Id, player.PlayerName.NameWithoutFlag(), std::move(actions)};
}

void HighscoreFace::ShowAlliance(const AllianceDetailed& alliance, std::vector<ActionType> actions) {
    Person = PersonFace(PlayerName(alliance.AllianceName), {});
    Person.SetAlliance(AllianceOf(alliance.Id, alliance.AllianceTag, alliance.AllianceName));
    Members = ToText(alliance.MemberCount);
    // Only an application is possible here; all other actions are for players.
    std::erase_if(actions, [](ActionType action) { return action != ActionType::Apply; });
    Offer = {alliance.Id, alliance.AllianceName, std::move(actions)};
}

}  // namespace zorna

#include "moc_HighscoreFace.cpp"
