#pragma once

#include <string>

#include "core/container/AppWide.h"
#include "core/enums/Players.h"
#include "player/records/AchievementTypes.h"
#include "social/records/Alliance.h"

namespace zorna {

/// The player whose profile is opened. Each window has its own, so that no profile shows the player of the one before.
struct ProfileViewArguments {
    std::int64_t PlayerId = 0;
    /// The id of the player's profile in the lobby. Without it, his name finds the profile.
    std::string ProfileId;
    std::string PlayerName;
    zorna::ProfileVisibilityType ProfileVisibilityType = zorna::ProfileVisibilityType::Local;
};

/// Opens a player's profile wherever his picture or name stands. The screens of profiles are higher in the house than
/// what leads there.
class IPeopleWindow : public AppWide<IPeopleWindow> {
public:
    virtual ~IPeopleWindow() = default;
    virtual void ShowPlayer(const ProfileViewArguments& player) = 0;
    virtual void ShowOwnProfile() = 0;
    /// The player's own achievements of one kind, or the overview of all.
    virtual void ShowOwnAchievements(AchievementType kind = AchievementType::Unlock) = 0;
};

/// Opens what is known of an alliance wherever it is named.
class IAllianceWindow : public AppWide<IAllianceWindow> {
public:
    virtual ~IAllianceWindow() = default;
    /// Opens an alliance. What is known of it already stands there at once.
    virtual void ShowAlliance(const Alliance& alliance) = 0;
    void ShowAlliance(std::int64_t allianceId) { ShowAlliance(Alliance{.Id = allianceId}); }
};

}  // namespace zorna
