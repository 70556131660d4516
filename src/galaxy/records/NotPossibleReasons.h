#pragma once

#include "core/enums/EnumTexts.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Unknown.h"
#include "core/json/TimeForms.h"
#include "core/results/Localizable.h"

namespace zorna {

enum class AllianceClass : std::uint8_t;

namespace Galaxy {

/// Why what can be done with a whole solar system cannot be done now: a list for each action.
struct NotPossibleReasons {
    struct ResourceInfo {
        ResourceType Resource = kUnknown<ResourceType>;
        bool operator==(const ResourceInfo&) const = default;
    };
    struct Reason {
        enum class ReasonType {
            Unknown,
            AllianceClassesDisabled,
            NoSensorPhalanx,
            AllianceClassRequired,
            LifeformDisabled,
            MissionDiscoverNotUnlocked,
            FleetLimit,
            MissionDiscoverAlreadyUnderway,
            MissionDiscoverCapReached,
            TargetCoordinatesOutOfRange,
            MissionDiscoverRecentlyScanned,
            MissingResources,
        };
        ReasonType Type = ReasonType::Unknown;
        /// The class of alliance that the action needs.
        zorna::AllianceClass AllianceClass{};
        std::optional<TimePoint> CooldownEndTime;
        std::vector<ResourceInfo> Resources;

        Localizable GetLocalizable() const;
        std::string GetAllianceClass() const;
        /// The names of the resources that are missing, with commas between them.
        std::string GetMissingResources() const;
        bool operator==(const Reason&) const = default;
    };

    std::vector<Reason> PhalanxSystem;
    std::vector<Reason> SpySystem;
    std::vector<Reason> DiscoverSystem;
    bool operator==(const NotPossibleReasons&) const = default;
};

}  // namespace Galaxy

template <>
const EnumTable& TableOf<Galaxy::NotPossibleReasons::Reason::ReasonType>();
template <>
const RecordTable& Wire<Galaxy::NotPossibleReasons::ResourceInfo>();
template <>
const RecordTable& Wire<Galaxy::NotPossibleReasons::Reason>();
template <>
const RecordTable& Wire<Galaxy::NotPossibleReasons>();

}  // namespace zorna
