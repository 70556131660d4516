#include "app/connections/GameExit.h"

#include "account/screens/support/SupportController.h"
#include "api/transport/Clients.h"
#include "api/transport/ServerContact.h"
#include "core/logging/CrashHandler.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/CancellationTokenFactory.h"
#include "player/models/PlayerModel.h"
#include "shell/lifecycle/GameManager.h"
#include "ui/kit/buttons/ButtonType.h"
#include "ui/navigation/notices/SignOutNotice.h"
#include "ui/navigation/scenes/ZornaCanvas.h"

namespace zorna {
namespace {

constexpr Milliseconds kLongestSilence = std::chrono::seconds(10);
constexpr Milliseconds kBetweenLooks = std::chrono::milliseconds(100);

}  // namespace

GameExit::GameExit(SignalBus& signalBus, GameManager& game, SupportController& support, const PlayerModel& player,
    const ZornaCanvas& canvas, ModalFactory& modals, GameClient& client, const CancellationTokenFactory& tokens,
    const ServerContact& server)
    : m_game(game)
    , m_canvas(canvas)
    , m_client(client)
    , m_tokens(tokens)
    , m_server(server) {
    signalBus
        .Subscribe<SigningOut>([this, &client](const SigningOut&) {
            m_leaving.Dispose();
            client.End();
        })
        .AddTo(m_lifetime);
    signalBus
        .Subscribe<SimpleButtonPressed>([this, &support](const SimpleButtonPressed& press) {
            // Whoever is already on his way need not wait longer when he says so once more.
            if (press.ButtonTypePressed == ButtonType::SIDE_LOBBY && m_leaving.IsDisposed()) {
                LeaveWhenAnswered(m_server.Answers(), Clock::Current().UtcNow());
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

void GameExit::LeaveWhenAnswered(std::int64_t answers, TimePoint since) {
    const TimePoint now = Clock::Current().UtcNow();
    if (std::exchange(answers, m_server.Answers()) != m_server.Answers()) {
        since = now;
    }
    if ((!m_client.HasOrders() && !m_tokens.IsHeld()) || now - since >= kLongestSilence) {
        m_game.SignOutOfGame();
        return;
    }
    m_canvas.ToggleLoadingScreen(true);
    m_leaving = Clock::Current().After(kBetweenLooks, [this, answers, since] { LeaveWhenAnswered(answers, since); });
}

}  // namespace zorna
