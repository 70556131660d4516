#pragma once

#include <optional>

#include "account/records/ChangedSettings.h"
#include "core/collections/Sequences.h"
#include "core/time/Clock.h"
#include "player/records/PlayerSettings.h"

namespace zorna {

enum class ActivityState;
enum class SpaceObjectType : std::uint8_t;

struct GalaxySettings {
    bool DetailedActivity = false;
    /// Absent on servers that offer no choice.
    std::optional<bool> ShowPlainMoonIconInGalaxy;
    bool operator==(const GalaxySettings&) const = default;
};

/// What one tap on a target, or on a whole system, sends.
struct EspionageProbeSettings {
    /// How many probes are sent to each target.
    std::int64_t Amount = 0;
    std::vector<SpaceObjectType> TargetSpaceObjectType;
    std::vector<ActivityState> TargetPlayerStatus;
    /// Targets that were spied on within this many minutes are left out.
    std::int64_t IgnoreSpiedInLastMinutes = 0;
    bool operator==(const EspionageProbeSettings&) const = default;
};

struct MessageSettings {
    bool EconomyMessageEnabled = false;
    bool AuctioneerMessagesEnabled = false;
    bool operator==(const MessageSettings&) const = default;
};

/// Which warnings the player wants to see.
struct WarningSettings {
    bool DiscoveryWarning = false;
    bool OutlawWarning = false;
    bool BonusCapWarning = false;
    bool operator==(const WarningSettings&) const = default;
};

struct VacationSettings {
    bool Enabled = false;
    /// The earliest end of the vacation.
    TimePoint MinRuntimeUntil;
    bool operator==(const VacationSettings&) const = default;
};

/// The end of the game account, once the player has asked for it.
struct DeletionSettings {
    bool Enabled = false;
    std::optional<TimePoint> Time;
    bool operator==(const DeletionSettings&) const = default;
};

enum class ExperienceLevel { Beginner, Veteran, Unknown };
template <>
const EnumTable& TableOf<ExperienceLevel>();

/// How much the player is guided.
struct TutorialModeSettings {
    zorna::ExperienceLevel ExperienceLevel = zorna::ExperienceLevel::Unknown;
    std::optional<bool> HideHighlights;

    bool ShowHighlights() const { return HideHighlights == false; }
    /// Highlights do not count here: whoever wants them takes them from a fresh answer.
    bool operator==(const TutorialModeSettings& other) const { return ExperienceLevel == other.ExperienceLevel; }
};

/// The settings that the game server keeps for an account.
struct GameSettings {
    std::optional<PlayerSettings> Player;
    std::optional<GalaxySettings> Galaxy;
    std::optional<EspionageProbeSettings> EspionageProbe;
    /// Absent on servers where one cannot spy on a whole system.
    std::optional<EspionageProbeSettings> EspionageProbeSystem;
    std::optional<MessageSettings> Messages;
    std::optional<WarningSettings> Warning;
    std::optional<VacationSettings> Vacation;
    std::optional<DeletionSettings> Deletion;
    std::optional<TutorialModeSettings> TutorialMode;
    /// All of these settings that the player can edit.
    ChangedSettings Editable;
    bool operator==(const GameSettings&) const = default;
};

template <>
const RecordTable& Wire<GalaxySettings>();
template <>
const RecordTable& Wire<EspionageProbeSettings>();
template <>
const RecordTable& Wire<MessageSettings>();
template <>
const RecordTable& Wire<WarningSettings>();
template <>
const RecordTable& Wire<VacationSettings>();
template <>
const RecordTable& Wire<DeletionSettings>();
template <>
const RecordTable& Wire<TutorialModeSettings>();
template <>
const RecordTable& Wire<GameSettings>();
template <>
struct JsonForm<GameSettings> {
    static bool Read(JsonNode node, GameSettings& settings) {
        return ReadRecord(Wire<GameSettings>(), node, &settings) && settings.Editable.Read(node);
    }
};

}  // namespace zorna
