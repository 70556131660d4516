#include "fleet/controllers/TargetCheck.h"

#include "core/time/Clock.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/models/ISendFleetViewModel.h"

namespace zorna {
namespace {
constexpr Milliseconds kBeforeNext = std::chrono::seconds(5);
}

void TargetCheck::Ask(FleetController& fleets, ISendFleetViewModel& fleet, std::function<void()> answered) {
    m_cancel = [asked = std::weak_ptr(fleet.Asked())] {
        if (const auto questions = asked.lock()) {
            questions->EndUnheard();
        }
    };
    m_asking = fleets.CheckTarget(fleet).OnEnd([this, &fleets, &fleet, answered = std::move(answered)] {
        // What follows releases this function.
        const auto tell = answered;
        if (fleet.IsAnswered()) {
            m_asking.Dispose();
            tell();
        } else {
            m_asking = Clock::Current().After(kBeforeNext, [=, this, &fleets, &fleet] { Ask(fleets, fleet, tell); });
        }
    });
}

void TargetCheck::Stop() {
    if (IsUnderWay()) {
        m_asking.Dispose();
        m_cancel();
    }
}

}  // namespace zorna
