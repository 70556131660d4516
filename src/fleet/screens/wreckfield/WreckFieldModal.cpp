#include "fleet/screens/wreckfield/WreckFieldModal.h"

#include "api/staticdata/records/Technology.h"
#include "core/collections/Sequences.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Numbers.h"
#include "core/results/ResultStreams.h"
#include "core/time/DurationOf.h"
#include "core/values/NumberExtensions.h"
#include "fleet/controllers/WreckFieldController.h"
#include "fleet/controllers/WreckFieldResponse.h"
#include "ui/cells/numbers/UnitFace.h"

namespace zorna {

void WreckFieldModal::OnCreated() {
    // The dialog is gone before the answer comes.
    RegisterNoClick([this] { ShowTooltipOnError(Wrecks().Delete()).UntilItEnds(); });
}

bool WreckFieldModal::ShowPlanet(const SpaceObject& planet) {
    if (!planet.WreckField) {
        return false;
    }
    const WreckField& field = *planet.WreckField;
    QVariantList ships;
    for (const auto& ship : field.Technologies) {
        if (ship.Technology) {
            ships.append(QVariantMap{{"unit", QVariant::fromValue(UnitFace(*ship.Technology, ship.Amount))},
                {"detail", QString::fromStdString(
                               FormatTimeSpan(DurationOf<std::chrono::seconds>(ship.RepairDuration().count())))},
                {"ready", -1}});
        }
    }
    SetShips(std::move(ships));
    m_burnUp = field.EndTime;
    const std::int64_t count = NumberExtensions::SumOf(field.Technologies, &WreckField::WreckFieldTechnology::Amount);
    SetContentLocaKey("Modal.Wreckages.AvailableShipsForRepair",
        {ToStringWithCulture(count), FormatTimeSpan(DurationOf<std::chrono::seconds>(field.RepairTime().count()))});
    OfferYes("LOCA_START_REPAIRS", ContainsAny(field.Actions, WreckField::Action::Repair));
    NoButton().ToggleVisibility(ContainsAny(field.Actions, WreckField::Action::Destroy));
    return true;
}

Observable<WreckFieldResponse> WreckFieldModal::Answer() { return Wrecks().Repair(); }

}  // namespace zorna

#include "moc_WreckFieldModal.cpp"
