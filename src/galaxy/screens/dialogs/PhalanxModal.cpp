#include "galaxy/screens/dialogs/PhalanxModal.h"

#include "core/enums/Missions.h"
#include "core/enums/Resources.h"
#include "core/enums/Units.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Numbers.h"
#include "core/streams/FirstOrNone.h"
#include "ui/cells/Faces.h"
#include "ui/cells/numbers/ShipsInWords.h"
#include "ui/cells/numbers/UnitFace.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

SeenFleetFace::SeenFleetFace(const Galaxy::Phalanx& seen)
    : Mission(QString::fromStdString(GetLocaKeyWithIcon(seen.MissionType)))
    , Tone(seen.Operation == FleetOperationType::Hostile    ? "hostileText"
           : seen.Operation == FleetOperationType::Friendly ? "good"
                                                            : "chosen")
    , DangerKey(seen.Operation == FleetOperationType::Hostile ? GetHostileKey(seen.MissionType) : "")
    , To(seen.Target)
    , End(seen.Timestamp)
    , Arrival(QString::fromStdString(ToLongDateTimeStringWithCulture(seen.Timestamp))) {
    if (seen.TotalUnitCount) {
        Count = QString::fromStdString(ShipsInWords(*seen.TotalUnitCount));
    }
    if (seen.Fleets.empty()) {
        return;
    }
    const Galaxy::Phalanx::Fleet& first = seen.Fleets.front();
    From = WorldFace(first.Source);
    Speed = first.Speed ? QString::fromStdString(ToStringWithCulture(*first.Speed)) : QString();
    // Several fleets fly together in a joint attack.
    for (const Galaxy::Phalanx::Fleet& fleet : seen.Fleets) {
        for (const Ship& ship : fleet.Ships) {
            Units.append(
                QVariant::fromValue(UnitFace(static_cast<ShipTypes>(ship.TechnologyId), ship.Amount.value_or(0))));
        }
        for (const Cargo& cargo : fleet.Cargo) {
            if (cargo.Detail) {
                Units.append(QVariant::fromValue(UnitFace(cargo.Detail->Type, cargo.Amount)));
            }
        }
    }
}

void PhalanxModal::Scan(const std::function<Observable<CheckPhalanxResponse>()>& scan) {
    Show();
    FirstOrNone(scan()).Subscribe([this](const auto& result) { ShowResult(result); }).AddTo(Lasting());
}

void PhalanxModal::ShowResult(const std::optional<CheckPhalanxResponse>& result) {
    m_isLoading = false;
    if (!result) {
        Close();
        return;
    }
    if (result->IsSuccess()) {
        Phalanxes seen = result->Success();
        std::erase_if(seen, [](const Galaxy::Phalanx& each) { return each.Fleets.empty(); });
        m_fleets = Faces<SeenFleetFace>(seen);
    }
    if (m_fleets.isEmpty()) {
        m_reason->Localize(result->IsSuccess() ? Localizable("General.NoDataAvailable") : result->LocalizedError());
    }
    emit Changed();
}

}  // namespace zorna

#include "moc_PhalanxModal.cpp"
