#include "forthcoming/People.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<Buddy>() {
    static const RecordTable table = TableFor<Buddy>({
        {"id", &Buddy::Id},
        {"name", &Buddy::Name},
        {"alliance", &Buddy::Alliance},
        {"highscorePosition", &Buddy::HighscorePosition},
        {"activity", &Buddy::Activity},
    });
    return table;
}

template <>
const RecordTable& Wire<PlayerSearchResult>() {
    static const RecordTable table = TableFor<PlayerSearchResult>({{"player", &PlayerSearchResult::Player}});
    return table;
}

Observable<SuccessOrError<>> BuddiesController::UpdateBuddies() {
    RequestOptions<std::vector<Buddy>, Success> keep;
    keep.Map = [this](std::vector<Buddy> buddies) {
        m_model.Buddies = std::move(buddies);
        return Success();
    };
    return Request<SuccessOrError<>>([this](std::stop_token ct) { return m_api.GetBuddies(ct); })
        .WithResponse(200, std::move(keep))
        .Execute();
}

Observable<SuccessOrError<std::vector<PlayerSearchResult>>> SearchController::SearchPlayer(
    const std::string& searchTerm, std::int32_t searchLimit) {
    return Request<SuccessOrError<std::vector<PlayerSearchResult>>>(
        [=, this](std::stop_token ct) { return m_api.SearchPlayer(searchTerm, 1, searchLimit, ct); })
        .WithResponse<std::vector<PlayerSearchResult>>(200)
        .Execute();
}

}  // namespace zorna
