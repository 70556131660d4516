#include "fleet/screens/widgets/OneTapFleets.h"

#include "api/interceptors/NotSent.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/ICancellationTokenFactory.h"
#include "fleet/controllers/FleetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kWarning = 3s;

}  // namespace

const FleetCheckResult::SpeedResponse* OneTapFleets::Offered(const Order& order) {
    const FleetCheckResult* result = order.Fleet->CheckResult();
    const auto* mission = result != nullptr ? result->Find(order.Mission) : nullptr;
    const auto* speed = mission != nullptr ? GetSpeedResponseForSpeed(mission->Speeds, order.Speed) : nullptr;
    return speed != nullptr && speed->FuelFor(order.HoldingTime) != nullptr ? speed : nullptr;
}

bool OneTapFleets::HasEnoughFuel(const FleetCheckResult::SpeedResponse& speed, std::chrono::hours holdingTime) const {
    const auto* fuel = speed.FuelFor(holdingTime);
    return fuel != nullptr && m_resources.HasEnoughFuel(fuel->Amount);
}

Observable<Unit> OneTapFleets::Send(const Order& order) {
    const Subject<Unit> ended;
    const ISendFleetViewModel& fleet = *order.Fleet;
    const auto ships = order.Gather ? ChosenShips::List() : fleet.ShipsOnMission.Entries().Value();
    if (!m_underWay.IsActive(ended, "Send", m_planet.CurrentSpaceObjectId(), order.Mission, order.Speed,
            order.HoldingTime, fleet.ToLocation.Value(), fleet.ToLocationType.Value(), ships)) {
        const bool isKnown = Offered(order) != nullptr && !(order.Gather && order.Gather());
        isKnown ? Leave(order, ended) : Check(order, ended);
    }
    return ended;
}

void OneTapFleets::Check(const Order& order, const Subject<Unit>& ended) {
    FirstOrNone(m_fleets.CheckTarget(*order.Fleet))
        .Subscribe([this, order, ended, tapped = Clock::Current().UtcNow(), look = m_tokens.Hold()](
                       const std::optional<CheckTargetResponse>& check) {
            if (Clock::Current().UtcNow() - tapped > kBeforeSending) {
                m_toasts.ShowErrorForKey("CLIENT_NOT_DONE");
                ended.OnCompleted();
            } else if (check && order.Gather && order.Gather()) {
                // An earlier order has taken some of the ships, so the fleet is checked again.
                Check(order, ended);
            } else if (!IsSuccess(check)) {
                if (check) {
                    m_toasts.ShowError(*check);
                }
                ended.OnCompleted();
            } else {
                Leave(order, ended);
            }
        })
        .AddTo(m_lifetime);
}

void OneTapFleets::Leave(const Order& order, const Subject<Unit>& ended) {
    const auto* speed = Offered(order);
    if (speed != nullptr && HasEnoughFuel(*speed, order.HoldingTime)) {
        Dispatch(order, ended);
        return;
    }
    if (speed == nullptr) {
        m_toasts.ShowErrorForKey("General.InvalidConfiguration");
    } else {
        m_toasts.ShowWarningForKey("SendFleet.GamePlayError.InsufficientFuel", {}, kWarning);
    }
    ended.OnCompleted();
}

void OneTapFleets::Dispatch(const Order& order, const Subject<Unit>& ended, Attempt attempt) {
    // The offer is copied, as each of these changes may replace it.
    const FleetCheckResult::SpeedResponse speed = *Offered(order);
    order.Fleet->MissionType = order.Mission;
    order.Fleet->Speed = speed;
    order.Fleet->HoldingTime = order.HoldingTime;
    const bool isAllLoaded = !order.Load || order.Load();
    FirstOrNone(m_fleets.SendFleet(*order.Fleet))
        .Subscribe([=, this](const std::optional<SendFleetReport>& report) {
            if (report && !report->IsSuccess() && order.Gather && order.Gather()) {
                Check(order, ended);
                return;
            }
            if (report && report->IsInsufficientResourcesError() && order.Load && attempt == Attempt::First &&
                Offered(order) != nullptr) {
                // The refusal has told what there is to load.
                Dispatch(order, ended, Attempt::Second);
                return;
            }
            if (report && !report->IsSuccess()) {
                m_toasts.ShowError(*report);
            } else if (report && isAllLoaded) {
                m_toasts.ShowInfoForKey("SendFleet.Generic.FleetDispatched");
            } else if (report) {
                m_toasts.ShowWarningForKey("SendFleet.Generic.Hint.NotAllResourcesLoaded", {}, kWarning);
            }
            if (report) {
                ended.OnNext({});
            }
            ended.OnCompleted();
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna
