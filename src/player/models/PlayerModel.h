#pragma once

#include <map>

#include "core/collections/ValueList.h"
#include "core/container/AppWide.h"
#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "player/records/Player.h"
#include "social/records/IgnoredPlayer.h"

namespace zorna {

class AllianceModel;
class StaticSettingsModel;

/// The signed-in player on the joined server, and what follows from the record. Before the first fetch, and after one
/// that failed, there is no player.
class PlayerModel : public AppWide<PlayerModel> {
public:
    PlayerModel(AllianceModel& alliance, const StaticSettingsModel& staticSettings);

    // What the server has answered last
    ReactiveProperty<std::optional<SuccessOrError<zorna::Player>>> PlayerResponse;
    ReactiveProperty<std::optional<SuccessOrError<ValueList<IgnoredPlayer>>>> IgnoredPlayersResponse;

    /// Gives the player another name. Of all that follows from the record, only the name tells its followers.
    void Rename(PlayerName name);

    // What follows from these answers
    const ReactiveProperty<std::optional<zorna::Player>>& Player() const { return m_player; }
    /// The number of the player's planets, without the moons.
    const ReactiveProperty<std::int64_t>& PlanetCount() const { return m_planetCount; }
    const ReactiveProperty<PlayerName>& Name() const { return m_name; }
    /// The player's id; -1 without a player.
    const ReactiveProperty<std::int64_t>& PlayerId() const { return m_playerId; }
    const ReactiveProperty<HPRankType>& HonorRank() const { return m_honorRank; }
    const ReactiveProperty<zorna::SpaceObjects>& SpaceObjects() const { return m_spaceObjects; }
    const ReactiveProperty<std::int64_t>& CurrentSpaceObjectId() const { return m_currentSpaceObjectId; }
    const ReactiveProperty<std::optional<zorna::Alliance>>& Alliance() const { return m_alliance; }
    const ReactiveProperty<std::optional<zorna::Lifeforms>>& Lifeforms() const { return m_lifeforms; }
    const ReactiveProperty<PlayerClassTypes>& ClassType() const { return m_classType; }
    const ReactiveProperty<std::optional<TimePoint>>& NewbieProtectionsCooldownTime() const {
        return m_newbieProtectionsCooldownTime;
    }
    const ReactiveProperty<std::optional<zorna::Highscore>>& Highscore() const { return m_highscore; }
    const ReactiveProperty<bool>& IsNewbieProtected() const { return m_isNewbieProtected; }
    const ReactiveProperty<ValueList<IgnoredPlayer>>& IgnoredPlayers() const { return m_ignoredPlayers; }
    bool IsIgnored(std::int64_t playerId) const;
    /// Notes that a player is, or is no longer, ignored. This counts until the list has been read again.
    void SetIgnored(std::int64_t playerId, bool isIgnored) { m_changedIgnores[playerId] = isIgnored; }

    bool HasAlliance() const { return m_alliance.Value().has_value(); }
    bool IsBelongingToAlliance(std::int64_t allianceId) const {
        return HasAlliance() && m_alliance.Value()->Id == allianceId;
    }
    /// The planet or moon with this id; nothing when the player has none.
    const zorna::Player::SpaceObject* GetSpaceObject(std::int64_t id) const { return Find(m_spaceObjects.Value(), id); }
    /// How long the player still is an outlaw, in words; empty for somebody who is none.
    std::string TimeUntilOutlawStatusRevoked() const;

private:
    void Follow(const std::optional<zorna::Player>& player);

    AllianceModel& m_allianceModel;
    ReactiveProperty<std::optional<zorna::Player>> m_player;
    ReactiveProperty<std::int64_t> m_planetCount;
    ReactiveProperty<PlayerName> m_name;
    ReactiveProperty<std::int64_t> m_playerId;
    ReactiveProperty<HPRankType> m_honorRank;
    ReactiveProperty<zorna::SpaceObjects> m_spaceObjects;
    ReactiveProperty<std::int64_t> m_currentSpaceObjectId;
    ReactiveProperty<std::optional<zorna::Alliance>> m_alliance;
    ReactiveProperty<std::optional<zorna::Lifeforms>> m_lifeforms;
    ReactiveProperty<PlayerClassTypes> m_classType;
    ReactiveProperty<std::optional<TimePoint>> m_newbieProtectionsCooldownTime;
    ReactiveProperty<std::optional<zorna::Highscore>> m_highscore;
    ReactiveProperty<bool> m_isNewbieProtected;
    ReactiveProperty<ValueList<IgnoredPlayer>> m_ignoredPlayers;
    std::map<std::int64_t, bool> m_changedIgnores;
    Lifetime m_lifetime;
};

}  // namespace zorna
