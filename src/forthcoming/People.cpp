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

}  // namespace zorna
