#include "social/controllers/IgnoredPlayersController.h"

#include <algorithm>

#include "api/endpoints/SocialEndpoints.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// For so long the loaded list counts as fresh: several screens may ask for it at once.
constexpr Milliseconds kFresh = 10s;

}  // namespace

Observable<SuccessOrError<ValueList<IgnoredPlayer>>> IgnoredPlayersController::UpdateIgnoredPlayers(bool force) {
    using Result = SuccessOrError<ValueList<IgnoredPlayer>>;
    if (!force && m_updated && Clock::Current().UtcNow() - *m_updated < kFresh) {
        return m_player.IgnoredPlayersResponse.Take(1).Map([](const auto& response) { return *response; });
    }
    if (!force && m_reading) {
        return *m_reading;
    }
    const Observable<Result> reading =
        Request<Result>([this](std::stop_token ct) { return m_api.GetIgnoredPlayers(ct); })
            .StoreNewest(m_answers,
                [this](const Result& result) {
                    m_updated = result.IsSuccess() ? std::optional(Clock::Current().UtcNow()) : std::nullopt;
                    m_player.IgnoredPlayersResponse = result;
                })
            .Execute();
    m_reading = reading;
    reading.OnEnd([this] { m_reading.reset(); }).AddTo(m_lifetime);
    return reading;
}

Observable<BuddyRequestResponse> IgnoredPlayersController::Change(
    PlayerCall call, std::int64_t playerId, std::int64_t success, bool isIgnored) {
    // Another device may have changed the list already.
    const auto refresh = Then([this] { return UpdateIgnoredPlayers(true); });
    return Request<BuddyRequestResponse>(
        [=, this](std::stop_token ct) { return (m_api.*call)(playerId, std::move(ct)); })
        .WithResponse<Success>(success, Then([this, playerId, isIgnored] {
            m_player.SetIgnored(playerId, isIgnored);
            return UpdateIgnoredPlayers(true);
        }))
        .RecognisedBy([this] { return UpdateIgnoredPlayers(true); },
            [=](const ValueList<IgnoredPlayer>& ignored) {
                const auto isHe = [playerId](const IgnoredPlayer& each) { return each.Player.Id == playerId; };
                return std::ranges::any_of(ignored, isHe) == isIgnored;
            })
        .WithResponse<Buddies::ResourceNotFoundError>(404, refresh)
        .WithResponse<Buddies::GamePlayError>(409, refresh)
        .Execute();
}

Observable<BuddyRequestResponse> IgnoredPlayersController::IgnorePlayer(std::int64_t playerId) {
    return Change(&SocialEndpoints::PostIgnoredPlayers, playerId, 201, true);
}

Observable<BuddyRequestResponse> IgnoredPlayersController::RemoveIgnoredPlayer(std::int64_t playerId) {
    return Change(&SocialEndpoints::DeleteIgnoredPlayer, playerId, 204, false);
}

}  // namespace zorna
