#pragma once

#include <algorithm>

#include "core/time/AcrossPauses.h"
#include "player/records/ClassActivation.h"
#include "ui/cells/offers/Purchases.h"

namespace zorna {

/// What the player is asked when he switches a class this way, his own or his alliance's, and what he reads then.
/// `offer` names it among all that is being bought.
Purchase ToPurchase(const ClassActivationMethod& method, const std::string& className, std::string offer);

/// Why a class cannot be switched as its page has shown it; nothing when it can. `now` is what the server offers.
std::optional<General::Error> ChangeOf(
    const std::vector<ClassActivationMethod>& shown, const std::vector<ClassActivationMethod>& now);

/// Switches a class as it was offered. The server takes whatever the switch costs by now, so `look` reads the offers
/// anew first: nobody pays for what was free, or more than he was asked for. `id` names the class in an offer.
template <class ClassOffer, class Id, std::invocable Look, std::invocable Send>
auto SwitchAsOffered(const ClassOffer& shown, Id ClassOffer::*id, Look look, Send send) {
    using Answer = typename std::invoke_result_t<Send>::Value;
    return Observable<Answer>::Create([=](const Observer<Answer>& observer) {
        const auto sending = std::make_shared<Link>();
        const auto decide = [=](const auto& offers) {
            std::optional<General::Error> problem;
            if (IsSuccess(offers)) {
                const auto& now = offers->Success();
                const auto offer = std::ranges::find(now, shown.*id, id);
                problem = ChangeOf(shown.Actions, offer != now.end() ? offer->Actions : decltype(offer->Actions)());
            } else if (offers) {
                const Localizable reason = offers->LocalizedError();
                problem = General::Error(reason.Key, reason.Parameters);
            }
            if (IsSuccess(offers) && !problem) {
                *sending = send().Connect(observer);
                return;
            }
            if (problem) {
                observer.OnNext(Answer(*problem));
            }
            observer.Complete();
        };
        const Link looking = FirstAcrossPauses(look).Connect({decide, observer.OnError, {}});
        return JoinLinks({looking, MakeLink([sending] {
                              if (*sending) {
                                  (*sending)->Dispose();
                              }
                          })});
    });
}

}  // namespace zorna
