#pragma once

#include "account/tests/GameAccountTest.h"
#include "alliance/models/AllianceModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "player/models/PlayerModel.h"

namespace zorna {

/// A player among others, against the practice server.
class SocialTest : public GameAccountTest {
protected:
    SocialTest() { Player.PlayerResponse = zorna::Player{.Id = 1}; }

    template <class R>
    std::string ErrorOf(const Observable<R>& operation) {
        const R result = Result(operation);
        return result.IsSuccess() ? "" : result.LocalizedError().Key;
    }

    AllianceModel Alliance;
    StaticSettingsModel Rules;
    PlayerModel Player{Alliance, Rules};
};

}  // namespace zorna
