#pragma once

#include "core/enums/RefusalReasons.h"
#include "core/time/ServerDateTime.h"
#include "player/records/ClassActivation.h"

namespace zorna {

/// What keeps classes as they are for some time, of players and alliances alike; of several, the one that ends first.
/// Null when there is none.
template <class Offers>
const Technologies::NotPossibleReason* FindClassLock(const Offers& offers) {
    const Technologies::NotPossibleReason* lock = nullptr;
    for (const auto& offer : offers) {
        for (const ClassActivationMethod& method : offer.Actions) {
            for (const Technologies::NotPossibleReason& reason : method.NotPossibleReasons) {
                const bool isLock = reason.Reason == NotPossibleReason::ClassActivationCooldown && reason.Cooldown &&
                                    *reason.Cooldown > ServerDateTime::UtcNow();
                lock = isLock && (lock == nullptr || *reason.Cooldown < *lock->Cooldown) ? &reason : lock;
            }
        }
    }
    return lock;
}

template <class Offers>
std::optional<TimePoint> EndOfClassLock(const Offers& offers) {
    const auto* lock = FindClassLock(offers);
    // One second later the server surely agrees that the lock is over.
    return lock != nullptr ? std::optional(*lock->Cooldown + std::chrono::seconds(1)) : std::nullopt;
}

/// When the server refuses a class because of a lock, it does not name the reason. The offers that it has sent since
/// do.
template <class Refusal, class Response, class OffersResponse>
void NameClassLock(Response& response, const std::optional<OffersResponse>& offers) {
    const Refusal* refusal = response.template Get<Refusal>();
    const auto* lock = IsSuccess(offers) ? FindClassLock(offers->Success()) : nullptr;
    if (refusal != nullptr && refusal->Error() == typename Refusal::ErrorType() && lock != nullptr) {
        const Localizable reason = TextOf(*lock);
        response = General::Error(reason.Key, reason.Parameters);
    }
}

}  // namespace zorna
