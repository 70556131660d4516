#include "app/connections/GameExit.h"

#include "account/models/UserModel.h"
#include "account/screens/support/SupportController.h"
#include "api/transport/Clients.h"
#include "api/transport/ServerContact.h"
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

constexpr Milliseconds kLongestSilence = std::chrono::seconds(20);
constexpr Milliseconds kBetweenLooks = std::chrono::milliseconds(100);

}  // namespace

GameExit::GameExit(SignalBus& signalBus, GameManager& game, SupportController& support, const PlayerModel& player,
    UserModel& user, ModalFactory& modals, GameClient& client, const ServerContact& server)
    : m_game(game)
    , m_client(client)
    , m_server(server) {
    signalBus.Subscribe<SigningOut>([&client](const SigningOut&) { client.End(); }).AddTo(m_lifetime);
    signalBus
        .Subscribe<SimpleButtonPressed>([this, &support](const SimpleButtonPressed& press) {
            if (press.ButtonTypePressed == ButtonType::SIDE_LOBBY) {
                if (m_client.HasOrders()) {
                    IErrorToast::TellReason({"Generic.OneMoment"});
                }
                if (m_leaving.IsDisposed()) {
                    LeaveWhenAnswered(m_server.Answers(), Clock::Current().UtcNow());
                }
            } else if (press.ButtonTypePressed == ButtonType::SIDE_SUPPORT) {
                support.OpenSupport();
            }
        })
        .AddTo(m_lifetime);
    // The player has gone on playing.
    signalBus
        .Subscribe<PanelOpened>([this, &user](const PanelOpened&) {
            if (!m_leaving.IsDisposed()) {
                m_leaving.Dispose();
                user.AutoLoginTargetAccount.reset();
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
    if (!m_client.HasOrders() || now - since >= kLongestSilence) {
        m_game.SignOutOfGame();
        return;
    }
    m_leaving = Clock::Current().After(kBetweenLooks, [this, answers, since] { LeaveWhenAnswered(answers, since); });
}

}  // namespace zorna
