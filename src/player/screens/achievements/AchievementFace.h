#pragma once

#include "player/screens/achievements/TaskFace.h"

namespace zorna {

/// What a row shows of an achievement: its tiers, and the task of the chosen one.
class AchievementFace {
    Q_GADGET
    QML_VALUE_TYPE(achievementFace)
    Q_PROPERTY(zorna::TaskFace task READ GetTask)
    /// The tiers: `value`, `done`, `starred` each, and as `open` whether it can be chosen.
    Q_PROPERTY(QVariantList tiers MEMBER Tiers)
    /// The chosen tier, counted from 0.
    Q_PROPERTY(int tier MEMBER Tier)
    /// The row stays above all others, as the player has starred its task.
    Q_PROPERTY(bool pinned MEMBER IsPinned)
    Q_PROPERTY(bool first MEMBER IsFirst)
    Q_PROPERTY(bool last MEMBER IsLast)

public:
    bool operator==(const AchievementFace&) const = default;
    const TaskFace& GetTask() const { return Task; }

    TaskFace Task;
    QVariantList Tiers;
    int Tier = 0;
    bool IsPinned = false;
    bool IsFirst = false;
    bool IsLast = false;
};

}  // namespace zorna
