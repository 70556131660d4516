#pragma once

#include "core/time/Clock.h"
#include "player/records/StatusPlayer.h"

namespace zorna {

enum class ApplicationAction { Accept, Reject, Report, Unknown };
template <>
const EnumTable& TableOf<ApplicationAction>();

/// Somebody who wants to join the player's alliance.
struct ApplicationResult {
    std::int64_t Id = 0;
    StatusPlayer Player;
    /// The words of the applicant, in forum markup.
    std::string Text;
    TimePoint CreationDate;
    std::vector<ApplicationAction> Actions;

    bool Can(ApplicationAction action) const;
    bool operator==(const ApplicationResult&) const = default;
};
template <>
const RecordTable& Wire<ApplicationResult>();
using ApplicationsResult = std::vector<ApplicationResult>;

}  // namespace zorna
