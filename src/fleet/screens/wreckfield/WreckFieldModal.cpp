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
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

void WreckFieldModal::OnCreated() {
    m_destroyButton->OnClickAsObservable().Subscribe([this](Unit) { AskToDestroy(); }).AddTo(Lasting());
}

void WreckFieldModal::AskToDestroy() {
    auto* question = m_modals->Create<GenericYesNoModal>();
    if (question == nullptr) {
        return;
    }
    question->SetContentLocaKey("WreckField.Destroy.Question");
    question->SetYesButtonLoca("WreckField.Destroy");
    question->SetDestructive();
    question->Show([question, &wrecks = Wrecks()](const auto&...) {
        const auto destroying = wrecks.Delete();
        BusyUntil(*question, destroying, [](const auto&) {}).WhileEnabled(question);
        ShowTooltipOnError(destroying).UntilItEnds();
    });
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
    m_canDestroy = ContainsAny(field.Actions, WreckField::Action::Destroy);
    return true;
}

Observable<WreckFieldResponse> WreckFieldModal::Answer() { return Wrecks().Repair(); }

}  // namespace zorna

#include "moc_WreckFieldModal.cpp"
