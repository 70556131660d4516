#include "player/models/PlayerModel.h"

#include <algorithm>

#include "alliance/models/AllianceModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/Classes.h"
#include "core/enums/Players.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Dates.h"
#include "core/streams/Combine.h"
#include "core/time/ServerDateTime.h"

namespace zorna {

PlayerModel::PlayerModel(AllianceModel& alliance, const StaticSettingsModel& staticSettings)
    : m_allianceModel(alliance) {
    // This follows the player's record before anybody else does, so that the others find the rest of the model up to
    // date.
    m_player.Subscribe([this](const auto& player) { Follow(player); }).AddTo(m_lifetime);
    PlayerResponse
        .Subscribe([this](const auto& response) {
            const bool hasPlayer = IsSuccess(response);
            m_player = hasPlayer ? std::optional(response->Success()) : std::nullopt;
            m_name = hasPlayer ? response->Success().Name : PlayerName("Player");
        })
        .AddTo(m_lifetime);
    IgnoredPlayersResponse
        .Subscribe([this](const auto& response) {
            if (IsSuccess(response)) {
                m_changedIgnores.clear();
                m_ignoredPlayers = response->Success();
            }
        })
        .AddTo(m_lifetime);
    SubscribeEach(WhenAll(m_highscore, staticSettings.Settings), [this](const auto& highscore, const auto& settings) {
        m_isNewbieProtected = highscore && settings && highscore->Score < settings->Player.NewbieProtectionMaxScore;
    }).AddTo(m_lifetime);
}

bool PlayerModel::IsIgnored(std::int64_t playerId) const {
    const auto changed = m_changedIgnores.find(playerId);
    return changed != m_changedIgnores.end()
               ? changed->second
               : std::ranges::any_of(m_ignoredPlayers.Value(),
                     [playerId](const IgnoredPlayer& ignored) { return ignored.Player.Id == playerId; });
}

void PlayerModel::Follow(const std::optional<zorna::Player>& player) {
    const zorna::Player nobody{.Id = -1, .ClassId = PlayerClassTypes::Unknown};
    const zorna::Player& current = player ? *player : nobody;
    if (player) {
        m_allianceModel.HasAlliance = player->Alliance.has_value();
    }
    m_planetCount =
        std::ranges::count(current.SpaceObjects, SpaceObjectType::Planet, &zorna::Player::SpaceObject::Type);
    m_playerId = current.Id;
    m_honorRank = current.RankId;
    m_spaceObjects = current.SpaceObjects;
    m_currentSpaceObjectId = current.CurrentPlanetId;
    m_alliance = current.Alliance;
    m_lifeforms = current.Lifeforms;
    m_classType = current.ClassId;
    m_newbieProtectionsCooldownTime = current.NewbieProtectionsCooldownTime;
    m_highscore = current.Highscore;
}

void PlayerModel::Rename(PlayerName name) {
    if (!m_player.Value()) {
        return;
    }
    m_player.Change([&](auto& player) {
        player->Name = std::move(name);
        return false;
    });
    PlayerResponse.SetValueAndNotify(SuccessOrError<zorna::Player>(*m_player.Value()));
}

std::string PlayerModel::TimeUntilOutlawStatusRevoked() const {
    const auto& end = m_newbieProtectionsCooldownTime.Value();
    return end ? FormatTimeSpan(*end - ServerDateTime::UtcNow()) : "";
}

}  // namespace zorna
