#include "player/records/HighscoreAdt.h"

#include <algorithm>

#include "api/records/PlayerNameForms.h"
#include "core/enums/Players.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"
#include "core/values/RemoteImageDataHelper.h"

namespace zorna {

RemoteImageData Highscores::Player::ImageData() const {
    return RemoteImageDataHelper::GetImageData(
        "", Avatar.value_or("default.png"), IsAnimated, RemoteImageDataDomain::Planets);
}

std::vector<ActionType> HighScoreResult::ActionTypes() const {
    std::vector<ActionType> types;
    std::ranges::transform(Actions, std::back_inserter(types), &Player::Action::ActionType);
    return types;
}

template <>
const RecordTable& Wire<Highscores::Alliance>() {
    using T = Highscores::Alliance;
    static const RecordTable table =
        TableFor<T>({{"id", &T::Id}, {"name", &T::NameOfAlliance, OneLine()}, {"tag", &T::TagOfAlliance, OneLine()}});
    return table;
}

template <>
const RecordTable& Wire<Highscores::Player>() {
    using T = Highscores::Player;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id, SkipNull()},
        {"platformUserId", &T::PlatformUserId},
        {"name", &T::PlayerName, NameForm()},
        {"language", &T::PlayerName, NameLanguageForm()},
        {"honorScore", &T::HonorScore},
        {"status", &T::PlayerStatus},
        {"rankId", &T::PlayerRank},
        {"alliance", &T::AllianceInfo},
        {"avatar", &T::Avatar},
        {"avatarAnimated", &T::IsAnimated},
    });
    return table;
}

template <>
const RecordTable& Wire<HighScoreResult>() {
    using T = HighScoreResult;
    static const RecordTable table = TableFor<T, ShortResult>({
        {"previousPosition", &T::PreviousPosition},
        {"shipCount", &T::ShipCount},
        {"averagePoints", &T::AveragePoints},
        {"player", &T::PlayerInfo},
        {"alliance", &T::Alliance},
        {"actions", &T::Actions},
    });
    return table;
}

template <>
const RecordTable& Wire<HighscoreAdt>() {
    static const RecordTable table =
        TableFor<HighscoreAdt>({{"pages", &HighscoreAdt::Pages}, {"results", &HighscoreAdt::Results}});
    return table;
}

}  // namespace zorna
