#pragma once

#include "social/records/Alliance.h"

namespace zorna {

/// What the alliance asks of those who want to join.
struct AllianceApplicationInformation {
    std::string ApplicationText;
    bool OpenForApplication = false;
    bool operator==(const AllianceApplicationInformation&) const = default;
};

/// The player's own alliance, as its members know it.
struct AllianceInformation : Alliance {
    TimePoint CreationTime;
    std::int64_t MemberCount = 0;
    std::int64_t OwnRankId = 0;
    /// The addresses of a picture and of a page.
    std::string Logo;
    std::string ExternalUrl;
    // In forum markup
    std::string InternalText;
    std::string ExternalText;
    AllianceApplicationInformation ApplicationInformation;
    bool operator==(const AllianceInformation&) const = default;
};
template <>
const RecordTable& Wire<AllianceInformation>();

/// What everybody may know of an alliance.
struct ExternalAllianceInformation : Alliance {
    std::int64_t MemberCount = 0;
    std::string ExternalUrl;
    std::optional<ShortResult> Highscore;
    bool operator==(const ExternalAllianceInformation&) const = default;
};
template <>
const RecordTable& Wire<ExternalAllianceInformation>();

}  // namespace zorna
