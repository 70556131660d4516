#pragma once

#include "introduction/records/ImiAction.h"
#include "introduction/records/Reward.h"

namespace zorna {

/// A step of a chapter, with all that has to be done for it, in this order.
struct ImiTask {
    std::int64_t Id = 0;
    std::string Title;
    std::string Description;
    std::vector<ImmersivePlayerIntroduction::Reward> Rewards;
    std::vector<ImiAction> Actions;
    bool operator==(const ImiTask& other) const { return Id == other.Id && Title == other.Title; }
};
template <>
const RecordTable& Wire<ImiTask>();

/// A chapter of the introduction as the server tells it to everybody, in the player's language.
struct StaticPlayerIntroductionChapter {
    std::int64_t Id = 0;
    std::string Name;
    std::vector<ImmersivePlayerIntroduction::Reward> Rewards;
    std::vector<ImiTask> Tasks;
    bool operator==(const StaticPlayerIntroductionChapter& other) const { return Id == other.Id && Name == other.Name; }
};
template <>
const RecordTable& Wire<StaticPlayerIntroductionChapter>();

using StaticPlayerIntroductionChapters = std::vector<StaticPlayerIntroductionChapter>;

/// Lets each action know where it belongs.
void PlaceActions(StaticPlayerIntroductionChapters& chapters);

}  // namespace zorna
