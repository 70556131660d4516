#pragma once

#include "api/responses/ErrorBodies.h"
#include "core/collections/ValueList.h"
#include "core/values/RemoteImageData.h"
#include "player/records/DashboardTypes.h"
#include "social/records/Alliance.h"

namespace zorna {

enum class PlayerClassTypes : std::int32_t;

/// What an achievement lets a player call himself.
struct Title {
    std::string Id;
    std::string Name;
    bool operator==(const Title&) const = default;
};

struct ProfileSectionPositionChange {
    zorna::Tendency Tendency = zorna::Tendency::Unknown;
    std::int32_t Diff = 0;
    bool operator==(const ProfileSectionPositionChange&) const = default;
};

/// What one section of a profile says: a rank with its points, a count or a text.
struct ProfileSectionContent {
    std::optional<std::int64_t> Points;
    std::int64_t Rank = 0;
    std::string Value;
    std::int64_t Amount = 0;
    ProfileSectionPositionChange PositionChange;
    bool operator==(const ProfileSectionContent&) const = default;
};

/// A section of a profile's dashboard.
struct DashboardData {
    DashboardTypes Type = DashboardTypes::Unknown;
    /// What the section says; none for one that the player has just chosen.
    std::optional<ProfileSectionContent> Content;
    bool operator==(const DashboardData&) const = default;
};

/// What others may see.
struct ProfileVisibility {
    bool IsProfileVisible = false;
    bool AchievementsVisibility = false;
    bool operator==(const ProfileVisibility&) const = default;
};

/// A player's profile as it travels.
struct PlayerProfileDto {
    /// The player's id in the lobby.
    std::string ProfileId;
    GenderType Gender = GenderType::Male;
    /// The name of the picture's file, without folder and ending.
    std::string ProfilePicture;
    bool IsAnimated = false;
    zorna::PlayerName PlayerName;
    PlayerClassTypes PlayerClassId{};
    std::int64_t PlayerRankPosition = 0;
    std::optional<zorna::Alliance> Alliance;
    /// Comes only in answers.
    std::optional<std::vector<DashboardData>> ProfileSections;
    std::optional<ProfileVisibility> Visibility;
    bool IsProfileGlobal = false;
    /// Sent only in requests.
    std::optional<std::vector<std::string>> ActiveProfileSections;
};

template <>
const RecordTable& Wire<PlayerProfileDto>();

/// A player's profile as screens show and edit it: a plain value, whose copies have nothing in common.
struct PlayerProfile {
    /// How many public switches and figures a profile can have together.
    static constexpr int MaxOptionsCount = 22;

    std::string ProfileId;
    PlayerName Name;
    std::optional<zorna::Alliance> Alliance;
    std::int64_t Rank = 0;
    PlayerClassTypes Class{};
    GenderType Gender = GenderType::Male;
    /// The profile is the same in all universes.
    bool GlobalProfile = false;
    bool ProfileVisible = false;
    bool AchievementsVisible = false;
    RemoteImageData CurrentImage = DefaultAvatar();
    Title CurrentTitle;
    /// The figures in the player's order.
    std::vector<DashboardData> DashboardEntries;
    /// False until the first save has made the profile.
    bool IsStored = true;

    static PlayerProfile FromDto(const PlayerProfileDto& dto);
    /// What a request saves; it always names the player himself.
    PlayerProfileDto ToDto(const std::string& ownProfileId) const;
    static RemoteImageData DefaultAvatar();

    /// What the profile shows in this section; none when it does not have it.
    const DashboardData* GetDashboardData(DashboardTypes type) const;
    int ActivePublicOptionsCount() const { return int{GlobalProfile} + int{ProfileVisible} + int{AchievementsVisible}; }
    int ActiveDashboardOptionsCount() const;
    /// How many more switches and figures the profile can have; negative when there are too many.
    int RemainingDashboardOptionsCount() const {
        return MaxOptionsCount - ActivePublicOptionsCount() - ActiveDashboardOptionsCount();
    }
    bool operator==(const PlayerProfile&) const = default;
};

/// The picture of a player by the name that travels. What is no plain name of a file gives the default picture.
RemoteImageData AvatarImage(const std::string& name, bool isAnimated = false);

enum class ProfileErrorType { Unknown, ServiceError, InvalidApiSecurityToken, PlayerTitleSaveError };
template <>
const EnumTable& TableOf<ProfileErrorType>();

namespace Profile {

/// There is no such profile, or its title cannot be worn.
struct GameplayError : EnumError<ProfileErrorType> {};

}  // namespace Profile

}  // namespace zorna
