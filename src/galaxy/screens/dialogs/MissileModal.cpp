#include "galaxy/screens/dialogs/MissileModal.h"

#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Markup.h"
#include "core/time/EverySecond.h"
#include "core/time/ServerDateTime.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/controllers/FleetResponses.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "ui/cells/numbers/UnitFace.h"
#include "ui/inputs/amounts/MaxAmountInput.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void MissileModal::OnCreated() {
    for (const StaticTechnologyPtr& technology : m_technologies->StaticTechnologies().Value()) {
        if (const DefenseTypes type = technology->DefenseType(); type != DefenseTypes::Unknown) {
            m_types.push_back(type);
            m_defences.append(QVariant::fromValue(UnitFace(type)));
        }
    }
    emit Changed();
    m_missiles->OnValueChanged()
        .Subscribe([this](std::int64_t amount) { m_fireButton->SetInteractable(amount > 0); })
        .AddTo(Lasting());
}

MissileModal& MissileModal::SetTarget(
    const Coordinate& target, SpaceObjectType type, const std::string& name, Milliseconds flight) {
    m_target = target;
    m_type = type;
    m_flight = flight;
    m_targetText->Localize("MissileAttack.Target", {NameInText(name)});
    const auto missiles = m_technologies->MissilesOnPlanet();
    const auto own = std::ranges::find(missiles, static_cast<std::int64_t>(MissileTypes::InterplanetaryMissile),
        [](const PlanetTechnologyPtr& missile) { return missile->TechnologyId(); });
    m_missiles->SetMax(own != missiles.end() ? (*own)->Amount : 0);
    m_missiles->SetValue(0);
    m_fireButton->SetInteractable(false);
    return *this;
}

void MissileModal::OnEnabled() {
    const auto show = [this](Unit) {
        m_arrivalText->Localize("MissileAttack.Arrival",
            {ToLongTimeStringWithCulture(ServerDateTime::UtcNow() + m_flight), FormatTimeSpan(m_flight)});
    };
    show({});
    EverySecond().Subscribe(show).WhileEnabled(this);
}

void MissileModal::Choose(int defence) {
    m_chosen = defence == m_chosen ? -1 : defence;
    emit Changed();
}

void MissileModal::Fire() {
    const std::int64_t amount = m_missiles->Value();
    const DefenseTypes first = m_chosen < 0 ? DefenseTypes::Unknown : m_types.at(static_cast<std::size_t>(m_chosen));
    BusyUntil(*m_fireButton, m_fleets->IpmNukePlanet(m_target, m_type, first, amount),
        [this, amount](const SendFleetReport& report) {
            if (report.IsSuccess()) {
                m_toasts->ShowInfo({"MissileAttack.SentMissileMission", {amount}});
            } else {
                m_toasts->ShowError(report);
            }
            Close();
        })
        .AddTo(Lasting());
}

}  // namespace zorna

#include "moc_MissileModal.cpp"
