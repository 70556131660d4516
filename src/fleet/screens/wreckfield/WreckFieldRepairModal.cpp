#include "fleet/screens/wreckfield/WreckFieldRepairModal.h"

#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/collections/Sequences.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "core/time/EverySecond.h"
#include "core/time/TimerWithFocus.h"
#include "core/values/NumberExtensions.h"
#include "fleet/controllers/WreckFieldController.h"
#include "fleet/controllers/WreckFieldResponse.h"
#include "planet/controllers/PlanetController.h"
#include "ui/cells/numbers/UnitFace.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// The shown number changes no more often, however many ships get ready.
constexpr Milliseconds kBetweenUpdates = 1s;

}  // namespace

void WreckFieldRepairModal::Show() {
    WreckModal::Show();
    EverySecond().Subscribe([this](Unit) { ShowTimes(); }).WhileEnabled(this);
    UpdateRepairedShips();
}

bool WreckFieldRepairModal::ShowPlanet(const SpaceObject& planet) {
    m_order = planet.RepairOrder;
    if (!m_order) {
        return false;
    }
    QVariantList ships;
    m_totalShips = NumberExtensions::SumOf(m_order->Technologies, &RepairOrder::RepairTechnology::Amount);
    m_repairedShips =
        NumberExtensions::SumOf(m_order->Technologies, &RepairOrder::RepairTechnology::AmountReadyToClaim);
    for (const auto& ship : m_order->Technologies) {
        if (ship.Technology) {
            ships.append(QVariantMap{{"unit", QVariant::fromValue(UnitFace(*ship.Technology, ship.Amount))},
                {"detail", QString::fromStdString(ToStringWithCulture(ship.AmountReadyToClaim))},
                {"ready", static_cast<double>(ship.AmountReadyToClaim)}});
        }
    }
    SetShips(std::move(ships));
    OfferYes("LOCA_RECOMMISSION", true, ContainsAny(m_order->Actions, RepairOrder::Action::Claim));
    ShowTimes();
    return true;
}

void WreckFieldRepairModal::ShowTimes() {
    if (!m_order) {
        return;
    }
    SetContentLocaKey("WreckField.Ready", {m_repairedShips, m_totalShips});
    YesButton().SetReason(ReasonToWait());
    if (const Milliseconds left = m_order->RemainingRepairTime(); left >= Milliseconds::zero()) {
        m_header->Localize("WreckField.RemainingRepairTime", {FormatTimeSpan(left)});
    } else {
        std::string times;
        if (const Milliseconds wait = m_order->ClaimTime.Minimum(); wait > Milliseconds::zero()) {
            times = WordTables::Text("Wreckfield.Repair.ClaimTime", {FormatTimeSpan(wait)}) + "\n";
        }
        m_header->SetText(times + WordTables::Text("Wreckfield.Repair.AutomaticClaimTime",
                                      {FormatTimeSpan(m_order->ClaimTime.Automatically())}));
    }
}

Localizable WreckFieldRepairModal::ReasonToWait() const {
    if (const Milliseconds wait = m_order->ClaimTime.Minimum(); wait > Milliseconds::zero()) {
        return {"Wreckfield.Repair.ClaimTime", {FormatTimeSpan(wait)}};
    }
    return m_repairedShips == 0 ? Localizable("WreckField.Ready", {std::int64_t{0}, m_totalShips})
                                : Localizable("Generic.OneMoment");
}

void WreckFieldRepairModal::UpdateRepairedShips() {
    const std::int64_t left = m_totalShips - m_repairedShips;
    if (!m_order || left <= 0) {
        return;
    }
    const Milliseconds period = std::max(m_order->RemainingRepairTime() / left, kBetweenUpdates);
    TimerWithFocus(period, period)
        .Subscribe([this](std::int64_t) {
            if (m_repairedShips < m_totalShips) {
                m_planets->UpdateCurrentPlanet();
            }
        })
        .WhileEnabled(this);
}

Observable<WreckFieldResponse> WreckFieldRepairModal::Answer() { return Wrecks().Claim(); }

}  // namespace zorna

#include "moc_WreckFieldRepairModal.cpp"
