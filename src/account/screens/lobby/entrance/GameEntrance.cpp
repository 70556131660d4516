#include "account/screens/lobby/entrance/GameEntrance.h"

#include "account/controllers/PromotionController.h"
#include "account/controllers/UserController.h"
#include "account/session/AccountSettingsProvider.h"
#include "core/enums/App.h"
#include "core/signals/SignalBus.h"
#include "core/streams/FirstOrNone.h"
#include "shell/lifecycle/GameManager.h"
#include "shell/scenes/SceneManager.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

Observable<Unit> GameEntrance::Enter(std::function<Join()> join, OnFailure onFailure) const {
    if (!onFailure) {
        onFailure = [this](const auto&) { m_toolTips.ShowErrorForKey("General.CouldNotCreateGameSession"); };
    }
    return Observable<Unit>::Create([this, join = std::move(join), onFailure](const Observer<Unit>& observer) {
        m_promotions.CancelUpdate();
        const Subscription failing =
            m_signalBus.Subscribe<SceneLoadFailed>([observer](const auto&) { observer.Complete(); });
        const auto isJoining = std::make_shared<bool>(true);
        const auto onJoined = [this, observer, onFailure, isJoining](const std::optional<SuccessOrError<>>& result) {
            *isJoining = false;
            if (IsSuccess(result)) {
                m_sceneFader.LoadScene(Scene::GameScene, true);
                return;
            }
            // When there is no result, somebody else has told the player.
            if (result) {
                onFailure(*result);
            }
            observer.Complete();
        };
        // The player may have gone away while an account was being made. The join waits for that, or he would get
        // another account.
        const auto joining = std::make_shared<Subscription>();
        const Subscription waiting = m_users.IsCreatingAccount().WhenFalse().SubscribeOnce(
            [join, joining, onJoined](bool) { *joining = FirstOrNone(join()).Subscribe(onJoined); });
        return MakeLink([this, failing, waiting, joining, isJoining] {
            failing.Dispose();
            waiting.Dispose();
            joining->Dispose();
            if (std::exchange(*isJoining, false)) {
                m_users.AbandonJoin();
            }
        });
    });
}

Observable<Unit> GameEntrance::EnterNewUniverse(std::function<Join()> join) const {
    if (!m_settings.IsJoinUniverseConfirmationEnabled()) {
        return Enter(std::move(join));
    }
    return Observable<Unit>::Create([this, join = std::move(join)](const Observer<Unit>& observer) {
        auto entering = std::make_shared<Lifetime>();
        const bool isAsked = m_users.HandleJoinNewUniverseModal(
            [this, join, observer, held = std::weak_ptr(entering)] {
                if (const auto still = held.lock()) {
                    Enter(join).Subscribe(observer).AddTo(*still);
                }
            },
            [observer] { observer.Complete(); });
        if (!isAsked) {
            observer.Complete();
        }
        return MakeLink([entering = std::move(entering)] { entering->Clear(); });
    });
}

}  // namespace zorna
