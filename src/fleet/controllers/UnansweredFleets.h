#pragma once

#include <functional>
#include <set>

#include "api/requests/RequestCollection.h"
#include "api/transport/IAsyncClient.h"
#include "core/results/Report.h"
#include "core/streams/FirstOrNone.h"
#include "core/streams/Subject.h"
#include "core/values/Coordinate.h"

namespace zorna {

class FleetModel;
class PlanetController;

/// Sends fleets once: who gives a command that is under way gets its result. When the answer to a command gets lost,
/// the fleet may be on its way all the same: the server's list of fleets tells. Until it has told, no other fleet is
/// sent.
class UnansweredFleets {
public:
    /// What tells one command from another, and where its fleet goes.
    struct Order {
        std::string Body;
        Coordinate Target;
        bool operator==(const Order&) const = default;
    };

    UnansweredFleets(PlanetController& planets, const FleetModel& fleets)
        : m_planets(planets)
        , m_fleets(fleets) {}

    /// `send` begins the request; `sent` is the result when the fleet has set off without an answer.
    template <class R>
    Observable<R> Send(Order order, R sent, std::function<Observable<R>()> send);
    /// Every command passes through here, by its body, so that it is known which ones the server has left open.
    ApiTask Watch(std::string command, ApiTask sending) const {
        return Note(m_leftOpen, std::move(command), std::move(sending));
    }
    /// Whether the last answer to a command did not say what has become of it. Asked once.
    bool IsLeftOpen(const std::string& command) { return !m_leftOpen->extract(command).empty(); }

private:
    enum class Fate { Unknown, UnderWay, StayedHome };
    struct Unanswered {
        Order What;
        /// The player's fleets that were under way before.
        std::vector<std::int64_t> Others;
        bool operator==(const Unanswered&) const = default;
    };

    static constexpr const char* kAnswerLost = "CLIENT_ANSWER_LOST";
    static bool IsLost(const General::Error* error) {
        return error != nullptr && (error->Message() == kAnswerLost || error->Message() == "CLIENT_CONNECTION_ERROR");
    }
    /// A success that cannot be read says no more than one that never came.
    static bool IsUnreadable(const General::Error* error) {
        return error != nullptr && error->Message() == "CONVERSION_ERROR";
    }
    static ApiTask Note(std::shared_ptr<std::multiset<std::string>> leftOpen, std::string command, ApiTask sending);

    template <class R>
    void Begin(const Order& order, const R& sent, const std::function<Observable<R>()>& send, const Subject<R>& result);
    void Ask(const Unanswered& command, std::function<void(Fate)> tell);
    std::vector<std::int64_t> OwnFleets(const Coordinate& target) const;

    PlanetController& m_planets;
    const FleetModel& m_fleets;
    RequestCollection m_underWay;
    std::optional<Unanswered> m_unanswered;
    /// The bodies of commands whose answers do not say what has become of them.
    std::shared_ptr<std::multiset<std::string>> m_leftOpen = std::make_shared<std::multiset<std::string>>();
    Lifetime m_lifetime;
};

template <class R>
Observable<R> UnansweredFleets::Send(Order order, R sent, std::function<Observable<R>()> send) {
    const Subject<R> result;
    if (m_underWay.IsActive(result, "Send", order.Body)) {
        return result;
    }
    if (!m_unanswered) {
        Begin(order, sent, send, result);
        return result;
    }
    Ask(*m_unanswered, [=, this, isSame = m_unanswered->What == order](Fate fate) {
        if (fate == Fate::StayedHome) {
            Begin(order, sent, send, result);
            return;
        }
        result.OnNext(fate == Fate::Unknown ? R(General::Error(kAnswerLost))
                      : isSame              ? sent
                                            : R(General::Error("SendFleet.Error.AlreadyUnderWay")));
        result.OnCompleted();
    });
    return result;
}

template <class R>
void UnansweredFleets::Begin(
    const Order& order, const R& sent, const std::function<Observable<R>()>& send, const Subject<R>& result) {
    const Unanswered command{order, OwnFleets(order.Target)};
    FirstOrNone(send())
        .Subscribe([=, this](const std::optional<R>& report) {
            const auto* error = report ? report->template Get<General::Error>() : nullptr;
            const bool isLeftOpen = IsLeftOpen(order.Body);
            if (report && !isLeftOpen && !IsLost(error) && !IsUnreadable(error)) {
                result.OnNext(*report);
                result.OnCompleted();
                return;
            }
            m_unanswered = command;
            Ask(command, [=, isLost = IsLost(error)](Fate fate) {
                if (fate == Fate::UnderWay) {
                    result.OnNext(sent);
                } else if (report && fate == Fate::Unknown) {
                    result.OnNext(General::Error(kAnswerLost));
                } else if (report) {
                    result.OnNext(isLost ? R(General::Error("SendFleet.Error.NotUnderWay")) : *report);
                }
                result.OnCompleted();
            });
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna
