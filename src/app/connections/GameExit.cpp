#include "app/connections/GameExit.h"

#include "account/screens/support/SupportController.h"
#include "core/signals/SignalBus.h"
#include "shell/lifecycle/GameManager.h"
#include "ui/kit/buttons/ButtonType.h"

namespace zorna {

GameExit::GameExit(SignalBus& signalBus, GameManager& game, SupportController& support) {
    signalBus
        .Subscribe<SimpleButtonPressed>([&game, &support](const SimpleButtonPressed& press) {
            if (press.ButtonTypePressed == ButtonType::SIDE_LOBBY) {
                game.SignOutOfGame();
            } else if (press.ButtonTypePressed == ButtonType::SIDE_SUPPORT) {
                support.OpenSupport();
            }
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna
