#include "app/connections/GameExit.h"

#include "account/screens/support/SupportController.h"
#include "api/transport/Clients.h"
#include "core/logging/CrashHandler.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "player/models/PlayerModel.h"
#include "shell/lifecycle/GameManager.h"
#include "ui/kit/buttons/ButtonType.h"
#include "ui/navigation/notices/SignOutNotice.h"

namespace zorna {

GameExit::GameExit(SignalBus& signalBus, GameManager& game, SupportController& support, const PlayerModel& player,
    ModalFactory& modals, GameClient& client) {
    signalBus.Subscribe<SigningOut>([&client](const SigningOut&) { client.End(); }).AddTo(m_lifetime);
    signalBus
        .Subscribe<SimpleButtonPressed>([&game, &support](const SimpleButtonPressed& press) {
            if (press.ButtonTypePressed == ButtonType::SIDE_LOBBY) {
                game.SignOutOfGame();
            } else if (press.ButtonTypePressed == ButtonType::SIDE_SUPPORT) {
                support.OpenSupport();
            }
        })
        .AddTo(m_lifetime);
    signalBus
        .Subscribe<AllDataLoaded>([&game, &player, &modals](const AllDataLoaded&) {
            if (!player.Player().Value()) {
                CrashHandler::CaptureMessage(
                    "ServiceError: Got m_gameState.Player == null in HomePlanet.Overview.OnEnable(). Reloading the "
                    "app.");
                SignOutNotice{"", {"SignUp.InternalError"}}.Show(modals, game);
            }
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna
