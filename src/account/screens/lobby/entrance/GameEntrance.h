#pragma once

#include <functional>

#include "core/results/Report.h"
#include "core/streams/Observable.h"

namespace zorna {

class AccountSettingsProvider;
class ISceneFader;
class PromotionController;
class SignalBus;
class ToolTipController;
class UserController;

/// The way from the lobby into the game, whichever button leads there. Its streams end when the player was not let in
/// and knows it: then the button is free again. They stay open while the game comes up.
class GameEntrance {
public:
    using Join = Observable<SuccessOrError<>>;
    using OnFailure = std::function<void(const SuccessOrError<>&)>;

    GameEntrance(UserController& users, PromotionController& promotions, const AccountSettingsProvider& settings,
        ISceneFader& sceneFader, ToolTipController& toolTips, SignalBus& signalBus)
        : m_users(users)
        , m_promotions(promotions)
        , m_settings(settings)
        , m_sceneFader(sceneFader)
        , m_toolTips(toolTips)
        , m_signalBus(signalBus) {}

    /// Joins and leads into the game; who leaves the screen meanwhile joins nothing. `onFailure` deals with a join
    /// that has failed; without it, a toast says so.
    Observable<Unit> Enter(std::function<Join()> join, OnFailure onFailure = {}) const;
    /// Asks the player before, if he wants to be asked, and then enters a universe that is new to him.
    Observable<Unit> EnterNewUniverse(std::function<Join()> join) const;

private:
    UserController& m_users;
    PromotionController& m_promotions;
    const AccountSettingsProvider& m_settings;
    ISceneFader& m_sceneFader;
    ToolTipController& m_toolTips;
    SignalBus& m_signalBus;
};

}  // namespace zorna
