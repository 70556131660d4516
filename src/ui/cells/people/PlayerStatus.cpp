#include "ui/cells/people/PlayerStatus.h"

#include <algorithm>

#include "core/enums/Players.h"

namespace zorna {
namespace {

/// All statuses that are shown. Those that decide whether a player can be attacked come first.
constexpr PlayerStatus kShown[] = {
    {OccupierStatusType::Admin, "warning", "Friend.Status.Admin"},
    {OccupierStatusType::Vacation, "chosen", "Friend.Status.Vacation"},
    {OccupierStatusType::Outlaw, "premium", "Friend.Status.Outlaw"},
    {OccupierStatusType::Noob, "good", "Friend.Status.Newbie"},
    {OccupierStatusType::Strong, "hostileText", "Friend.Status.Strong"},
    {OccupierStatusType::LongInactive, "label", "Friend.Status.LongInactive"},
    {OccupierStatusType::Inactive, "label", "Friend.Status.Inactive"},
    {OccupierStatusType::HonorableTarget, "warning", "Friend.Status.HonorableTarget"},
    {OccupierStatusType::Bandit, "hostileText", "LOCA_HONOR_TITLE_BANDIT", true},
    {OccupierStatusType::Deleted, "label", "Friend.Status.Deleted", true},
    {OccupierStatusType::Banned, "heading", "BannedButton.AccountBanned"},
};

}  // namespace

std::vector<const PlayerStatus*> ShownOf(const std::vector<OccupierStatusType>& status, bool isBuddy) {
    std::vector<const PlayerStatus*> shown;
    for (const PlayerStatus& each : kShown) {
        const bool isSaidAlready = each.Type == OccupierStatusType::Inactive && !shown.empty() &&
                                   shown.back()->Type == OccupierStatusType::LongInactive;
        const bool isTold = isBuddy || !each.IsOfBuddies;
        if (isTold && std::ranges::find(status, each.Type) != status.end() && !isSaidAlready) {
            shown.push_back(&each);
            if (each.Type == OccupierStatusType::Admin) {
                break;
            }
        }
    }
    return shown;
}

}  // namespace zorna
