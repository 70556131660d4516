#include "api/transport/PatientTransport.h"

#include <algorithm>
#include <array>

#include "api/transport/ServerContact.h"
#include "core/platform/INetworkReachability.h"
#include "core/tasks/AsyncUtils.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// Before a read is sent again.
constexpr std::array<Milliseconds, 2> kPauses{1s, 3s};
/// A server that keeps silent is asked once more: the network may have changed under the first connection.
constexpr std::size_t kRepeatsAfterSilence = 1;
/// While the server cannot be reached or keeps silent.
constexpr Milliseconds kBetweenTries = 5s;
/// A server that is back still answers what it was asked before, and a device that has slept has yet to read it.
constexpr Milliseconds kForLateAnswers = 800ms;
/// Not every platform knows when the network is back.
constexpr Milliseconds kLongestWait = 30s;

/// Whether no connection came about. Silence is another thing.
bool IsRefusal(const std::exception_ptr& failure) {
    try {
        std::rethrow_exception(failure);
    } catch (const AnswerLost&) {
        return false;
    } catch (const ConnectionError&) {
        return true;
    } catch (...) {
        return false;
    }
}

}  // namespace

Task<std::shared_ptr<TransportAnswer>> PatientTransport::Send(
    std::shared_ptr<const RequestMessage> request, std::string address, std::stop_token token) {
    // The start and the lobby say by themselves that there is no connection; the game goes on when it is back.
    const bool isOfGame = request->Api == ApiType::Zorna;
    std::int64_t answersBefore = m_contact.Answers();
    std::shared_ptr<const ServerContact::Outage> outage;
    std::size_t repeats = 0;
    while (true) {
        const TimePoint asked = Clock::Current().UtcNow();
        try {
            const auto sending = request->IsGet() && isOfGame && m_contact.IsPlaying()
                                     ? Ask(request, address, token)
                                     : m_network.Send(request, address, token);
            const auto answer = co_await sending;
            if (isOfGame) {
                m_contact.Find(Clock::Current().UtcNow() - asked);
            }
            co_return answer;
        } catch (const ConnectionError& error) {
            const bool isOffline = IsOffline();
            const bool isPlaying = isOfGame && m_contact.IsPlaying();
            if (!request->IsGet()) {
                if (isPlaying || (isOfGame && isOffline)) {
                    throw AnswerLost(error.what());
                }
                throw;
            }
            const bool isSilent = dynamic_cast<const AnswerLost*>(&error) != nullptr;
            // It has been asked again all the time.
            const bool isSilentToAll = isSilent && isPlaying && m_contact.Answers() == answersBefore;
            if (repeats == 0) {
                // What it has answered before it went says nothing of now.
                answersBefore = m_contact.Answers();
            }
            const bool isEnough =
                isOffline ? !isOfGame : isSilentToAll || repeats >= (isSilent ? kRepeatsAfterSilence : kPauses.size());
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
            const Task<> connection = Connection(token);
            co_await connection;
            repeats = 0;
        }
    }
}

/// The network may come back under a connection that does not: so as long as nothing comes, each time over another one.
/// The first answer counts, and the first silence.
Task<std::shared_ptr<TransportAnswer>> PatientTransport::Ask(
    std::shared_ptr<const RequestMessage> request, std::string address, std::stop_token token) {
    const TaskSource<std::shared_ptr<TransportAnswer>> first;
    struct Attempts : std::stop_source {
        ~Attempts() { request_stop(); }
    } attempts;
    struct Progress {
        int Open = 0;
        bool HasBegun = false;
    };
    const auto progress = std::make_shared<Progress>();
    const auto asked = std::make_shared<RequestMessage>(*request);
    asked->OnReceived = [progress, &contact = m_contact, tell = request->OnReceived](std::int64_t bytes) {
        progress->HasBegun = true;
        contact.Hear();
        if (tell) {
            tell(bytes);
        }
    };
    const auto send = [&] {
        if (progress->HasBegun) {
            return;
        }
        ++progress->Open;
        const auto sending = m_network.Send(asked, address, attempts.get_token());
        sending.WhenFinished([sending, first, progress] {
            const bool isLast = --progress->Open == 0;
            if (!sending.Exception()) {
                first.SetResult(sending.Result());
            } else if (isLast || !IsRefusal(sending.Exception())) {
                first.SetException(sending.Exception());
            }
        });
    };
    send();
    Subscription later;
    const auto sendAgain = [&] { later = Clock::Current().After(kForLateAnswers, send); };
    const std::shared_ptr<const void> thisRead = std::make_shared<char>();
    std::int64_t signs = m_contact.SignsOfLife();
    // A server that takes its time for everybody gets no more to do.
    const Milliseconds silence = std::max(kBetweenTries, 2 * m_contact.UsualAnswer());
    const Subscription whileSilent = Timer(silence, silence).Subscribe([&](std::int64_t) {
        const std::int64_t before = std::exchange(signs, m_contact.SignsOfLife());
        if (before == signs && m_contact.LetAskAgain(thisRead)) {
            sendAgain();
        }
    });
    const Subscription afterSilence = m_contact.OnBack().Subscribe([&](const Unit&) { sendAgain(); });
    const std::stop_callback onCancel(token, [&] { attempts.request_stop(); });
    const Task<std::shared_ptr<TransportAnswer>> waiting = first.GetTask();
    co_return co_await waiting;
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
    const Task<> waiting = isBack.GetTask();
    co_await waiting;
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
    const Task<> waiting = isBack.GetTask();
    co_await waiting;
}

}  // namespace zorna
