#include "player/screens/highscore/HighscoreFace.h"

#include "core/enums/Classes.h"
#include "player/records/HighscoreAdt.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

/// Its class is told when it is opened.
Alliance AllianceOf(std::int64_t id, const std::string& tag, const std::string& name) {
    return {.Id = id, .Tag = tag, .ClassId = AllianceClass::Unknown, .Name = PlayerName(name)};
}

}  // namespace

HighscoreFace::HighscoreFace(const HighScoreResult& result)
    : Position(ToText(result.Position))
    , Rise(result.PreviousPosition > 0 ? static_cast<int>(result.PreviousPosition - result.Position) : 0)
    , Change(Rise != 0 ? ToText(std::int64_t{std::abs(Rise)}) : QString())
    , Points(ToText(result.Points)) {
    if (const auto& player = result.PlayerInfo) {
        Person = PersonFace(player->PlayerName, player->PlayerStatus, player->PlayerRank);
        Person.PlayerId = player->Id;
        Person.ProfileId = player->PlatformUserId;
        if (const auto& own = player->AllianceInfo) {
            Person.SetAlliance(AllianceOf(own->Id, own->TagOfAlliance, own->NameOfAlliance));
        }
        if (player->HonorScore) {
            Honor = ToText(*player->HonorScore);
            IsDishonored = *player->HonorScore < 0;
        }
        // What players choose are portraits.
        RemoteImageData picture = player->ImageData();
        picture.Domain = RemoteImageDataDomain::AvatarImages;
        Picture = QVariant::fromValue(picture);
        Offer = {player->Id, player->PlayerName.NameWithoutFlag(), result.ActionTypes()};
    } else if (const auto& alliance = result.Alliance) {
        Person = PersonFace(PlayerName(alliance->AllianceName), {});
        Person.SetAlliance(AllianceOf(alliance->Id, alliance->AllianceTag, alliance->AllianceName));
        Members = ToText(alliance->MemberCount);
        Offer = {alliance->Id, alliance->AllianceName, result.ActionTypes()};
    }
}

}  // namespace zorna

#include "moc_HighscoreFace.cpp"
