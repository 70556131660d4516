#include "player/records/Achievements.h"

#include "core/enums/Shop.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<TierDto::TierProgressDto>() {
    using T = TierDto::TierProgressDto;
    static const RecordTable table =
        TableFor<T>({{"current", &T::Current}, {"total", &T::Total}, {"unit", &T::Unit, SkipNull()}});
    return table;
}

template <>
const RecordTable& Wire<TierDto>() {
    using T = TierDto;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"title", &T::Title, SkipNull()},
        {"description", &T::Description, SkipNull()},
        {"rewardType", &T::RewardType, SkipNull()},
        {"taskId", &T::TaskId, SkipNull()},
        {"reward", &T::Reward, SkipNull()},
        {"isAnimated", &T::IsAnimated, SkipNull()},
        {"unlockedTime", &T::UnlockedTime, UnixTime()},
        {"progress", &T::Progress},
    });
    return table;
}

template <>
const RecordTable& Wire<ProgressDto>() {
    using T = ProgressDto;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"season", &T::Season},
        {"seasonName", &T::SeasonName, SkipNull()},
        {"endDate", &T::EndDate, UnixTime()},
        {"tiers", &T::Tiers, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<AchievementsDto>() {
    using T = AchievementsDto;
    static const RecordTable table = TableFor<T>({
        {"titles", &T::Titles, SkipNull()},
        {"avatars", &T::Avatars, SkipNull()},
        {"planets", &T::Planets, SkipNull()},
    });
    return table;
}

}  // namespace zorna
