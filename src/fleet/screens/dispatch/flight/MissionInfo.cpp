#include "fleet/screens/dispatch/flight/MissionInfo.h"

#include <algorithm>
#include <cmath>

#include "core/enums/Resources.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Numbers.h"
#include "core/streams/Combine.h"
#include "core/time/Clock.h"
#include "core/time/EverySecond.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/screens/dispatch/target/TargetFace.h"
#include "planet/models/ResourcesModel.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/numbers/ShipsInWords.h"

namespace zorna {
namespace {

constexpr std::chrono::seconds kLongestFlight = std::chrono::years(100);

/// How much of the tanks the fuel takes, in percent, rounded up. Without tanks nothing fits in.
double ShareOfTanks(std::int64_t fuel, std::int64_t capacity) {
    constexpr double kTooMuch = 999;
    return capacity > 0 ? std::ceil(static_cast<double>(fuel) * 100 / static_cast<double>(capacity)) : kTooMuch;
}

/// A deployed fleet stays at its target, and the ship that founds a colony becomes a part of it.
bool IsComingBack(const SendFleetViewModel& fleet) {
    const MissionTypes mission = fleet.MissionType.Value();
    return mission != MissionTypes::Deployment &&
           (mission != MissionTypes::Colonization || fleet.ShipsOnMission.Total() > 1);
}

}  // namespace

void MissionInfo::OnEnabled() {
    // Without a mission there are no figures yet, and those of an earlier flight say nothing of this one.
    for (QString* figure : {&m_arrivalTime, &m_arrivalDate, &m_arrival, &m_returnTime, &m_returnDate, &m_homecoming,
             &m_speed, &m_duration, &m_fuel, &m_fuelShare}) {
        figure->clear();
    }
    m_isFuelMissing = false;
    m_isComingBack = true;
    EverySecond().Subscribe([this](Unit) { UpdateTimes(); }).WhileEnabled(this);
    WhenAny(m_fleet->Speed, m_fleet->HoldingTime, m_fleet->MissionType)
        .Subscribe([this](Unit) {
            UpdateTimes();
            UpdateConsumption();
        })
        .WhileEnabled(this);
    WhenAny(m_fleet->BriefingResponse(), m_resourcesModel->Deuterium())
        .Subscribe([this](Unit) { UpdateConsumption(); })
        .WhileEnabled(this);
    WhenAny(m_fleet->ToLocation, m_fleet->ToLocationType, m_fleet->ShipsOnMission.Entries(), m_player->SpaceObjects())
        .Subscribe([this](Unit) { UpdateEnds(); })
        .WhileEnabled(this);
}

void MissionInfo::UpdateTimes() {
    const auto& speed = m_fleet->Speed.Value();
    if (!speed) {
        return;
    }
    const std::chrono::seconds flight(std::clamp<std::int64_t>(speed->FlightDuration, 0, kLongestFlight.count()));
    const TimePoint now = Clock::Current().UtcNow();
    const TimePoint arrival = now + flight;
    const TimePoint back = arrival + flight + m_fleet->HoldingTime.Value();
    const auto write = [now](TimePoint when, QString& time, QString& date, QString& both) {
        time = QString::fromStdString(ToLongTimeStringWithCulture(when));
        date = QString::fromStdString(ToShortDateStringWithCulture(when));
        const QString day = QString::fromStdString(ToShortMonthDayStringWithCulture(when));
        both = IsSameDay(now, when) ? time : day + " " + time;
    };
    write(arrival, m_arrivalTime, m_arrivalDate, m_arrival);
    write(back, m_returnTime, m_returnDate, m_homecoming);
    m_isComingBack = IsComingBack(*m_fleet);
    if (!m_isComingBack) {
        m_returnTime.clear();
        m_returnDate.clear();
        m_homecoming.clear();
    }
    m_speed = QString::fromStdString(ToPercentWithCulture(speed->Speed));
    const std::string duration = FormatTimeSpan(flight);
    m_duration = duration.empty() ? QStringLiteral("0") : QString::fromStdString(duration);
    emit Changed();
}

void MissionInfo::UpdateConsumption() {
    const auto& speed = m_fleet->Speed.Value();
    const auto& briefing = m_fleet->BriefingResponse().Value();
    if (!speed || !briefing) {
        return;
    }
    const auto* fuel = speed->FuelFor(m_fleet->HoldingTime.Value());
    const double share = fuel != nullptr ? ShareOfTanks(fuel->Amount, briefing->FuelCapacity) : 0;
    m_fuel = fuel != nullptr ? QString::fromStdString(ToStringWithCulture(fuel->Amount)) : QStringLiteral("?");
    m_fuelShare = fuel != nullptr ? QString::fromStdString(ToPercentWithCulture(share)) : QString();
    m_isFuelMissing =
        fuel == nullptr || share > 100 ||
        std::floor(m_resourcesModel->GetResourceAmount(ResourceType::Deuterium)) < static_cast<double>(fuel->Amount);
    emit Changed();
}

void MissionInfo::UpdateEnds() {
    if (const auto* here = m_player->GetSpaceObject(m_player->CurrentSpaceObjectId().Value())) {
        m_from = WorldFace(static_cast<const BasicSpaceObject&>(*here));
    }
    m_to = FaceOfTarget(*m_fleet, *m_player, *m_galaxy);
    m_ships = QString::fromStdString(ShipsInWords(m_fleet->ShipsOnMission.Total()));
    emit Changed();
}

}  // namespace zorna

#include "moc_MissionInfo.cpp"
