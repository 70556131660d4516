#pragma once

#include <vector>

#include "core/streams/Observable.h"

namespace zorna {

enum class RewardType;

class PlanetController;
class PlayerController;

/// Reads again what a gain has changed, whoever gave it: the one table from what was gained to what is read.
///
///     .WithResponse<Success>(204, Then([this] { return m_gains.Refresh(RewardType::Item); }))
class Gains {
public:
    Gains(PlanetController& planets, PlayerController& players)
        : m_planets(planets)
        , m_players(players) {}

    /// Reads what this gain has changed. Gives the requests, for those who wait until all of it is there.
    std::vector<Observable<Unit>> Refresh(RewardType gained) const;

private:
    PlanetController& m_planets;
    PlayerController& m_players;
};

}  // namespace zorna
