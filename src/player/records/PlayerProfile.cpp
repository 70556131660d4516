#include "player/records/PlayerProfile.h"

#include <algorithm>

#include "api/records/PlayerNameForms.h"
#include "api/responses/CommonErrors.h"
#include "core/enums/Classes.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/json/Record.h"

namespace zorna {
namespace {

constexpr const char* kBundle = "bundle://";
constexpr const char* kDefaultName = "default";

/// An enumeration that travels as its number.
struct AsNumber {
    template <Enumeration E>
    static bool Read(JsonNode node, E& value) {
        return JsonForm<E>::Read(node, value);
    }
    template <Enumeration E>
    static void Write(JsonWriter& writer, E value) {
        writer.Number(static_cast<std::int64_t>(value));
    }
};

bool IsPlainFileName(const std::string& name) {
    return !name.empty() && name.find_first_of("/\\") == std::string::npos && name.find("..") == std::string::npos;
}

bool IsShown(DashboardTypes type) {
    const auto bit = static_cast<std::uint64_t>(type);
    return type != DashboardTypes::Empty && (bit & (bit - 1)) == 0 && !GetAttributes(type).ignore;
}

}  // namespace

template <>
const RecordTable& Wire<ProfileSectionPositionChange>() {
    using T = ProfileSectionPositionChange;
    static const RecordTable table = TableFor<T>({{"icon", &T::Tendency}, {"diff", &T::Diff}});
    return table;
}

template <>
const RecordTable& Wire<ProfileSectionContent>() {
    using T = ProfileSectionContent;
    static const RecordTable table = TableFor<T>({
        {"points", &T::Points},
        {"rank", &T::Rank, SkipNull()},
        {"value", &T::Value},
        {"amount", &T::Amount, SkipNull()},
        {"positionChange", &T::PositionChange, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<DashboardData>() {
    using T = DashboardData;
    static const RecordTable table = TableFor<T>({{"type", &T::Type}, {"content", &T::Content}});
    return table;
}

template <>
const RecordTable& Wire<ProfileVisibility>() {
    using T = ProfileVisibility;
    static const RecordTable table = TableFor<T>(
        {{"profileVisibility", &T::IsProfileVisible}, {"achievementsVisibility", &T::AchievementsVisibility}});
    return table;
}

template <>
const RecordTable& Wire<PlayerProfileDto>() {
    using T = PlayerProfileDto;
    static const RecordTable table = TableFor<T>({
        {"id", &T::ProfileId},
        {"playerTitleType", &T::Gender, AsNumber()},
        {"profilePicture", &T::ProfilePicture},
        {"isAnimated", &T::IsAnimated},
        {"playerName", &T::PlayerName, NameForm()},
        {"playerLang", &T::PlayerName, NameLanguageForm()},
        {"playerClassId", &T::PlayerClassId, AsNumber()},
        {"playerRank", &T::PlayerRankPosition},
        {"alliance", &T::Alliance},
        {"profileSections", &T::ProfileSections},
        {"visibility", &T::Visibility},
        {"isProfileGlobal", &T::IsProfileGlobal},
        {"activeProfileSections", &T::ActiveProfileSections},
    });
    return table;
}

template <>
const EnumTable& TableOf<ProfileErrorType>() {
    using enum ProfileErrorType;
    static const EnumTable table(Unknown, kOwnKeys,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kShownServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", {.locaKey = "INVALID_API_SECURITY_TOKEN"}},
            {PlayerTitleSaveError, "PlayerTitleSaveError",
                {.wire = "PLAYER_TITLE_SAVE", .locaKey = "General.Error.SomethingWentWrong"}},
        });
    return table;
}

RemoteImageData AvatarImage(const std::string& name, bool isAnimated) {
    if (!IsPlainFileName(name)) {
        return PlayerProfile::DefaultAvatar();
    }
    // Profiles name the picture without an ending, achievements with one.
    const std::string file = name.substr(0, std::min(name.rfind(".png"), name.rfind(".webm")));
    RemoteImageData image(kBundle,
        isAnimated ? "PlayerProfile/Animated/" + file + ".webm" : "PlayerProfile/Image/" + file + ".png",
        RemoteImageDataDomain::AvatarImages);
    if (isAnimated) {
        image.Format = RemoteImageData::FormatType::VideoClip;
    }
    return image;
}

RemoteImageData PlayerProfile::DefaultAvatar() { return AvatarImage(kDefaultName); }

PlayerProfile PlayerProfile::FromDto(const PlayerProfileDto& dto) {
    const ProfileVisibility visibility = dto.Visibility.value_or(ProfileVisibility());
    PlayerProfile profile{.ProfileId = dto.ProfileId,
        .Name = dto.PlayerName,
        .Alliance = dto.Alliance,
        .Rank = dto.PlayerRankPosition,
        .Class = dto.PlayerClassId,
        .Gender = dto.Gender,
        .GlobalProfile = dto.IsProfileGlobal,
        .ProfileVisible = visibility.IsProfileVisible,
        .AchievementsVisible = visibility.AchievementsVisibility,
        .CurrentImage = AvatarImage(dto.ProfilePicture, dto.IsAnimated)};
    for (const DashboardData& section : dto.ProfileSections.value_or(std::vector<DashboardData>())) {
        if (section.Type == DashboardTypes::Title) {
            profile.CurrentTitle = {"", section.Content.value_or(ProfileSectionContent()).Value};
        }
        if (section.Type == DashboardTypes::Title || IsShown(section.Type)) {
            profile.DashboardEntries.push_back(section);
        }
    }
    return profile;
}

PlayerProfileDto PlayerProfile::ToDto(const std::string& ownProfileId) const {
    std::vector<std::string> sections;
    for (const DashboardData& entry : DashboardEntries) {
        sections.push_back(ToEnumMemberString(entry.Type));
    }
    return {.ProfileId = ownProfileId,
        .Gender = Gender,
        .ProfilePicture = CurrentImage.BaseNameWithoutExtension(),
        .IsAnimated = CurrentImage.Format == RemoteImageData::FormatType::VideoClip,
        .PlayerName = Name,
        .PlayerClassId = Class,
        .PlayerRankPosition = Rank,
        .Alliance = Alliance,
        .Visibility = ProfileVisibility{ProfileVisible, AchievementsVisible},
        .IsProfileGlobal = GlobalProfile,
        .ActiveProfileSections = std::move(sections)};
}

const DashboardData* PlayerProfile::GetDashboardData(DashboardTypes type) const {
    const auto found = std::ranges::find(DashboardEntries, type, &DashboardData::Type);
    return found != DashboardEntries.end() ? &*found : nullptr;
}

int PlayerProfile::ActiveDashboardOptionsCount() const {
    return static_cast<int>(
        std::ranges::count_if(DashboardEntries, [](const DashboardData& entry) { return IsShown(entry.Type); }));
}

}  // namespace zorna
