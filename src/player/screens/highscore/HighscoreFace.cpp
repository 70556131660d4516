#include "player/screens/highscore/HighscoreFace.h"

#include "core/formatting/Numbers.h"
#include "player/records/HighscoreAdt.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {

HighscoreFace::HighscoreFace(const HighScoreResult& result)
    : Position(ToText(ToStringWithCulture(result.Position)))
    , Rise(result.PreviousPosition > 0 ? static_cast<int>(result.PreviousPosition - result.Position) : 0)
    , Change(Rise != 0 ? ToText(ToStringWithCulture(std::int64_t{std::abs(Rise)})) : QString())
    , Points(ToText(ToStringWithCulture(result.Points))) {
    if (const auto& player = result.PlayerInfo) {
        Person = PersonFace(player->PlayerName, player->PlayerStatus, player->PlayerRank);
        Person.PlayerId = player->Id;
        Person.ProfileId = player->PlatformUserId;
        if (player->AllianceInfo) {
            Person.SetAlliance(player->AllianceInfo->TagOfAlliance);
        }
        if (player->HonorScore) {
            Honor = ToText(ToStringWithCulture(*player->HonorScore));
            IsDishonored = *player->HonorScore < 0;
        }
        Picture = QVariant::fromValue(player->ImageData());
        Offer = {player->Id, player->PlayerName.NameWithoutFlag(), result.ActionTypes()};
    } else if (const auto& alliance = result.Alliance) {
        Person = PersonFace(PlayerName(alliance->AllianceName), {});
        Person.SetAlliance(alliance->AllianceTag);
        Members = ToText(ToStringWithCulture(alliance->MemberCount));
        Offer = {alliance->Id, alliance->AllianceName, result.ActionTypes()};
    }
}

}  // namespace zorna

#include "moc_HighscoreFace.cpp"
