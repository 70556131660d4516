#include "app/connections/GameExit.h"

#include "core/signals/SignalBus.h"
#include "shell/lifecycle/GameManager.h"
#include "ui/kit/buttons/ButtonType.h"

namespace zorna {

GameExit::GameExit(SignalBus& signalBus, GameManager& game) {
    signalBus
        .Subscribe<SimpleButtonPressed>([&game](const SimpleButtonPressed& press) {
            if (press.ButtonTypePressed == ButtonType::SIDE_LOBBY) {
                game.SignOutOfGame();
            }
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna
