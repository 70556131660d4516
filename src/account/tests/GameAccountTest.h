#pragma once

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "api/requests/RequestCollection.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "api/tests/GameServerTest.h"
#include "introduction/models/TutorialModel.h"
#include "practice/World.h"

namespace zorna {

/// The settings of a game account against the practice server.
class GameAccountTest : public GameServerTest {
protected:
    GameAccountTest() {
        Client.InvalidateOnWrites(*Requests);
        Session.SetSecurityToken(practice::SessionState().SecurityToken());
    }

    /// The one result of an operation.
    template <class R>
    R Result(const Observable<R>& operation) {
        const auto results = Collect(operation);
        EXPECT_EQ(results.size(), 1U);
        return results.at(0);
    }

    struct Cancellation final : ICancellationTokenFactory {
        std::stop_token Token() const override { return Source.get_token(); }
        std::stop_source Source;
    };

    Cancellation Tokens;
    std::shared_ptr<RequestCollection> Requests = std::make_shared<RequestCollection>();
    const StaticSettingsModel NoRules;
    TutorialModel Tutorial{NoRules};
    SettingsModel Settings{Preferences};
    SettingsController SettingsOperations{Tokens, Api, *Requests, Settings, Tutorial};
};

}  // namespace zorna
