#pragma once

#include "api/endpoints/ZornaApiService.h"
#include "api/records/PlayerActivity.h"
#include "api/requests/Controller.h"
#include "core/streams/ReactiveProperty.h"
#include "player/records/Player.h"
#include "social/records/Alliance.h"

namespace zorna {

/// A friend of the player.
struct Buddy {
    std::int64_t Id = 0;
    std::string Name;
    std::optional<zorna::Alliance> Alliance;
    /// Below 0 it is not known.
    std::int64_t HighscorePosition = -1;
    std::optional<General::Activity> Activity;
    bool operator==(const Buddy&) const = default;
};
template <>
const RecordTable& Wire<Buddy>();

class BuddiesModel final {
public:
    ReactiveProperty<std::vector<Buddy>> Buddies;
};

class BuddiesController final : public Controller {
public:
    BuddiesController(ICancellationTokenFactory& tokens, ZornaApiService& api, BuddiesModel& model)
        : Controller(tokens)
        , m_api(api)
        , m_model(model) {}

    Observable<SuccessOrError<>> UpdateBuddies();

private:
    ZornaApiService& m_api;
    BuddiesModel& m_model;
};

}  // namespace zorna
