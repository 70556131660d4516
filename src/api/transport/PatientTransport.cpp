#include "api/transport/PatientTransport.h"

#include <algorithm>
#include <array>

#include "api/transport/ServerContact.h"
#include "core/platform/INetworkReachability.h"
#include "core/tasks/AsyncUtils.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// The pauses before a read is sent again.
constexpr std::array<Milliseconds, 2> kPauses{1s, 3s};
/// The pause between tries while the server cannot be reached or keeps silent.
constexpr Milliseconds kBetweenTries = 5s;
/// The longest wait for the network: not every platform knows when it is back.
constexpr Milliseconds kLongestWait = 30s;

}  // namespace

Task<std::shared_ptr<TransportAnswer>> PatientTransport::Send(
    std::shared_ptr<const RequestMessage> request, std::string address, std::stop_token token) {
    // Splash and lobby tell the player themselves that there is no connection; only the game waits until it is back.
    const bool isOfGame = request->Api == ApiType::Zorna;
    std::int64_t answersBefore = m_contact.Answers();
    std::shared_ptr<const ServerContact::Outage> outage;
    std::size_t repeats = 0;
    while (true) {
        try {
            const auto answer = co_await m_network.Send(request, address, token);
            if (isOfGame) {
                m_contact.Find();
            }
            co_return answer;
        } catch (const ConnectionError& error) {
            const bool isOffline = IsOffline();
            const bool isPlaying = isOfGame && m_contact.IsPlaying();
            if (!request->IsGet()) {
                throw;
            }
            // A read without an answer has been sent over several connections already, so it is repeated less often.
            const bool isSilent = dynamic_cast<const AnswerLost*>(&error) != nullptr;
            const bool isSilentToAll = m_contact.Answers() == answersBefore;
            if (repeats == 0) {
                // Answers from before the first failure do not show that the server can be reached now.
                answersBefore = m_contact.Answers();
            }
            const bool isEnough = isOffline  ? !isOfGame
                                  : isSilent ? !isPlaying || isSilentToAll || repeats > 0
                                             : repeats >= kPauses.size();
            if (isEnough && !isPlaying) {
                throw;
            }
            if (isEnough && !outage && m_contact.Answers() != answersBefore) {
                throw EndlessAnswer("the server answers others, but not this");
            }
            if (isEnough) {
                outage = m_contact.Lose();
            }
        }
        const Task<> pause = outage ? Server(token) : Delay(kPauses.at(std::min(repeats, kPauses.size() - 1)), token);
        co_await pause;
        ++repeats;
        if (outage && !m_contact.IsLost().Value()) {
            outage = nullptr;
            repeats = 0;
        }
        if (isOfGame && IsOffline()) {
            co_await Connection(token);
            repeats = 0;
        }
    }
}

bool PatientTransport::IsOffline() const { return m_reachability.State() == NetworkReachability::NotReachable; }

Task<> PatientTransport::Connection(std::stop_token token) const {
    const TaskSource<> isBack;
    const auto following = m_reachability.OnChanged().Subscribe([this, isBack](const Unit&) {
        if (!IsOffline()) {
            isBack.SetResult();
        }
    });
    const Subscription patience(Clock::Current().After(kLongestWait, [isBack] { isBack.SetResult(); }));
    const std::stop_callback onCancel(token, [isBack] { isBack.SetCancelled(); });
    co_await isBack.GetTask();
}

Task<> PatientTransport::Server(std::stop_token token) const {
    const TaskSource<> isBack;
    const auto following = m_contact.IsLost().Subscribe([isBack](bool isLost) {
        if (!isLost) {
            isBack.SetResult();
        }
    });
    const Subscription patience(Clock::Current().After(kBetweenTries, [isBack] { isBack.SetResult(); }));
    const std::stop_callback onCancel(token, [isBack] { isBack.SetCancelled(); });
    co_await isBack.GetTask();
}

}  // namespace zorna
