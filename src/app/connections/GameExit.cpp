#include "app/connections/GameExit.h"

#include "account/screens/support/SupportController.h"
#include "api/transport/Clients.h"
#include "core/logging/CrashHandler.h"
#include "core/results/IErrorToast.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "player/models/PlayerModel.h"
#include "shell/lifecycle/GameManager.h"
#include "ui/kit/buttons/ButtonType.h"
#include "ui/navigation/notices/SignOutNotice.h"

namespace zorna {
namespace {

constexpr Milliseconds kLongestWait = std::chrono::seconds(20);
constexpr Milliseconds kBetweenLooks = std::chrono::milliseconds(100);

}  // namespace

GameExit::GameExit(SignalBus& signalBus, GameManager& game, SupportController& support, const PlayerModel& player,
    ModalFactory& modals, GameClient& client)
    : m_game(game)
    , m_client(client) {
    signalBus.Subscribe<SigningOut>([&client](const SigningOut&) { client.End(); }).AddTo(m_lifetime);
    signalBus
        .Subscribe<SimpleButtonPressed>([this, &support](const SimpleButtonPressed& press) {
            if (press.ButtonTypePressed == ButtonType::SIDE_LOBBY) {
                if (m_client.HasOrders()) {
                    IErrorToast::TellReason({"Generic.OneMoment"});
                }
                if (m_leaving.IsDisposed()) {
                    LeaveBy(Clock::Current().UtcNow() + kLongestWait);
                }
            } else if (press.ButtonTypePressed == ButtonType::SIDE_SUPPORT) {
                support.OpenSupport();
            }
        })
        .AddTo(m_lifetime);
    // The player has gone on playing.
    signalBus.Subscribe<PanelOpened>([this](const PanelOpened&) { m_leaving.Dispose(); }).AddTo(m_lifetime);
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

void GameExit::LeaveBy(TimePoint latest) {
    if (!m_client.HasOrders() || Clock::Current().UtcNow() >= latest) {
        m_game.SignOutOfGame();
        return;
    }
    m_leaving = Clock::Current().After(kBetweenLooks, [this, latest] { LeaveBy(latest); });
}

}  // namespace zorna
