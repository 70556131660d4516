#include "forthcoming/People.h"

#include "core/json/Record.h"
#include "player/models/PlayerModel.h"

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

Observable<SuccessOrError<>> BuddiesController::SendBuddyRequest(std::int64_t receiverId, const std::string& message) {
    return Request<SuccessOrError<>>(
        [=, this](std::stop_token ct) { return m_api.PostBuddyRequest(receiverId, message, ct); })
        .WithResponse<Success>(kAnySuccess)
        .Execute();
}

Observable<SuccessOrError<>> IgnoredPlayersController::UpdateIgnoredPlayers() {
    RequestOptions<ValueList<IgnoredPlayer>, Success> keep;
    keep.Map = [this](ValueList<IgnoredPlayer> players) {
        m_player.IgnoredPlayersResponse = std::move(players);
        return Success();
    };
    return Request<SuccessOrError<>>([this](std::stop_token ct) { return m_api.GetIgnoredPlayers(ct); })
        .WithResponse(200, std::move(keep))
        .Execute();
}

Observable<SuccessOrError<>> IgnoredPlayersController::IgnorePlayer(std::int64_t playerId) {
    return Request<SuccessOrError<>>([=, this](std::stop_token ct) { return m_api.PostIgnoredPlayers(playerId, ct); })
        .WithResponse<Success>(kAnySuccess, Then([this] { return UpdateIgnoredPlayers(); }))
        .Execute();
}

Observable<SuccessOrError<>> IgnoredPlayersController::RemoveIgnoredPlayer(std::int64_t playerId) {
    return Request<SuccessOrError<>>([=, this](std::stop_token ct) { return m_api.DeleteIgnoredPlayer(playerId, ct); })
        .WithResponse<Success>(kAnySuccess, Then([this] { return UpdateIgnoredPlayers(); }))
        .Execute();
}

Observable<SuccessOrError<>> AllianceController::ApplyToAlliance(std::int64_t allianceId, const std::string& text) {
    return Request<SuccessOrError<>>(
        [=, this](std::stop_token ct) { return m_api.PostAllianceApplication(allianceId, text, ct); })
        .WithResponse<Success>(kAnySuccess)
        .Execute();
}

}  // namespace zorna
