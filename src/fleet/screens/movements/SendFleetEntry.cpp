#include "fleet/screens/movements/SendFleetEntry.h"

#include "core/formatting/Dates.h"
#include "core/localization/WordTables.h"
#include "core/time/EverySecond.h"
#include "core/time/FrameLoop.h"
#include "core/time/ServerDateTime.h"
#include "fleet/screens/movements/FleetActions.h"
#include "fleet/screens/movements/FleetOverview.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using Targets = FleetGroup::Targets;

/// A fleet that takes less for the whole way moves by several points a second, and glides. All others move in steps: an
/// eye sees no difference, and a glide draws every frame.
constexpr Milliseconds kQuick = 30s;

/// Rounds up, so that the last second counts until it is over.
std::string TimeLeft(Milliseconds time) { return FormatTimeSpan(std::chrono::ceil<std::chrono::seconds>(time)); }

}  // namespace

void SendFleetEntry::OnCreated() {
    connect(m_panel, &FleetOverview::FleetsChanged, this, &SendFleetEntry::Update);
    Update();
}

void SendFleetEntry::OnEnabled() {
    m_actions->OnBusyChanged().Subscribe([this](Unit) { emit FleetChanged(); }).WhileEnabled(this);
    EverySecond().Subscribe([this](Unit) { emit TimesChanged(); }).WhileEnabled(this);
}

void SendFleetEntry::SetPosition(int position) {
    m_position = position;
    m_isUnfolded = false;
    // While the row is still being made, its services are not there yet.
    if (m_actions != nullptr) {
        Update();
    }
}

/// A fleet that has just arrived keeps its look until its row is gone.
void SendFleetEntry::Update() {
    m_panel->Fleets().With(m_position, [this](const FleetGroup& group) {
        if (m_group != group) {
            m_group = group;
            m_face = FleetFace(group);
            m_face.CanUnite = m_actions->CanOpenUnion(group.Current());
        }
        emit FleetChanged();
        emit TimesChanged();
    });
}

bool SendFleetEntry::IsOpen() const { return m_group && m_panel->OpenRow == m_panel->IdOf(*m_group); }
bool SendFleetEntry::IsBusy() const { return m_group && m_actions->IsBusy(m_group->FleetId()); }
bool SendFleetEntry::IsSpying() const { return m_group && m_actions->IsSpying(m_group->FleetId()); }

bool SendFleetEntry::IsQuick() const {
    // A fleet that was called back has only a part of the way before it.
    return m_group && m_group->Current().OperationCompletionTime - m_group->Current().OperationStartTime <
                          kQuick * m_group->TurnedAt;
}

QString SendFleetEntry::TextOf(std::optional<TimePoint> time) const {
    if (!time) {
        return {};
    }
    return QString::fromStdString(
        m_panel->CountsDown() ? TimeLeft(*time - ServerDateTime::UtcNow()) : ToLongDateTimeStringWithCulture(*time));
}

QString SendFleetEntry::Arrival() const {
    return m_group ? TextOf(m_group->Current().OperationCompletionTime) : QString();
}

QString SendFleetEntry::Homecoming() const {
    // Of a friend's fleet only the time is known until which it stays.
    return m_group && m_group->Legs.size() > 1 &&
                   m_group->Legs.back().Operation == FleetOperation::OperationType::Return
               ? TextOf(m_group->ArrivalTime(Targets::TargetPlanet))
               : QString();
}

QString SendFleetEntry::ClockTime() const {
    return m_group ? QString::fromStdString(ToShortTimeStringWithCulture(m_group->Current().OperationCompletionTime))
                   : QString();
}

QString SendFleetEntry::RecallText() const {
    const auto way = m_group ? m_panel->WayHomeOf(*m_group) : std::nullopt;
    if (!way) {
        return QString::fromStdString(WordTables::Text("Fleets.RecallOnly"));
    }
    const std::string home = ToLongDateTimeStringWithCulture(ServerDateTime::UtcNow() + *way);
    return QString::fromStdString(m_panel->CountsDown() ? WordTables::Text("Fleets.Recall", {TimeLeft(*way)})
                                                        : WordTables::Text("Fleets.RecallOn", {home}));
}

void SendFleetEntry::Toggle() {
    m_isUnfolded = !IsOpen();
    m_panel->OpenRow = m_isUnfolded ? m_panel->IdOf(*m_group) : 0;
    emit m_panel->FleetsChanged();
}

void SendFleetEntry::KeepInSight() {
    // A row that the list has put aside may stand for the same fleet.
    if (m_isUnfolded && IsOpen() && isVisible()) {
        // At the end of the frame, the list has grown, too.
        m_growth = EndOfFrame().Take(1).Subscribe([this](auto) { m_panel->KeepInSight(*this); });
    }
}

void SendFleetEntry::ToggleTimes() {
    m_panel->ShowsTimeAsCountdown = !m_panel->ShowsTimeAsCountdown;
    emit m_panel->FleetsChanged();
}

void SendFleetEntry::Recall() { m_actions->Recall(m_group->FleetId()); }
void SendFleetEntry::Spy() { m_actions->Spy(m_group->Current()); }
void SendFleetEntry::WriteMessage() { m_actions->WriteMessage(m_group->Current()); }
void SendFleetEntry::OpenUnion() { m_actions->OpenUnion(m_group->Current()); }

}  // namespace zorna

#include "moc_SendFleetEntry.cpp"
