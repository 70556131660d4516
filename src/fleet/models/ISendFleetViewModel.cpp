#include "fleet/models/ISendFleetViewModel.h"

#include <algorithm>

#include "api/requests/JsonBodies.h"
#include "core/collections/Texts.h"
#include "core/enums/EnumTable.h"
#include "core/enums/SpaceObjects.h"
#include "core/tasks/AsyncUtils.h"

namespace zorna {

const FleetCheckResult* ISendFleetViewModel::CheckResult() const {
    const auto& response = CheckTargetResponse.Value();
    return response ? response->Get<FleetCheckResult>() : nullptr;
}

bool ISendFleetViewModel::IsAnswered() const {
    const auto& response = CheckTargetResponse.Value();
    const auto* error = response ? response->Get<General::Error>() : nullptr;
    return response && (error == nullptr || error->Message() != "CLIENT_CONNECTION_ERROR");
}

void ISendFleetViewModel::Questions::EndNext() {
    for (const auto& each : std::exchange(Next, {})) {
        each.OnCompleted();
    }
}

void ISendFleetViewModel::Questions::EndUnheard() {
    const auto isHeard = [](const auto& asker) { return asker.HasFollowers(); };
    if (std::ranges::none_of(Current, isHeard) && std::ranges::none_of(Next, isHeard)) {
        EndNext();
        Renew(End);
    }
}

std::weak_ptr<const void> ISendFleetViewModel::BeginCheck() {
    m_check = std::make_shared<char>();
    return m_check;
}

void ISendFleetViewModel::ForgetCheck() {
    m_check.reset();
    m_questions->EndNext();
    CheckTargetResponse = nullptr;
}

void ISendFleetViewModel::UpdateSpeeds() {
    const FleetCheckResult* result = CheckResult();
    const auto* mission = result != nullptr ? result->Find(MissionType.Value()) : nullptr;
    m_availableSpeeds = mission != nullptr ? mission->Speeds : SpeedResponses();
    const SpeedResponses& speeds = m_availableSpeeds.Value();
    if (!Speed.Value() || std::ranges::find(speeds, *Speed.Value()) == speeds.end()) {
        Speed = speeds.empty() ? std::nullopt : std::optional(speeds.back());
    }
}

void ISendFleetViewModel::UpdateBriefing() {
    const FleetCheckResult* result = CheckResult();
    m_briefing = result != nullptr ? result->Briefing : std::nullopt;
}

std::optional<JsonObject> ISendFleetViewModel::Body(std::optional<bool> returnOnRetreat) const {
    if (!ToLocation.Value() || !Speed.Value()) {
        return {};
    }
    JsonObject options{{"holdingtime", static_cast<std::int64_t>(HoldingTime->count())}};
    if (returnOnRetreat) {
        options.Set("retreatAfterDefenderRetreat", *returnOnRetreat);
    }
    options.Set("speed", Speed.Value()->Speed);
    if (UnionId.Value()) {
        options.Set("unionId", *UnionId.Value());
    }
    const JsonObject target{
        {"coordinates", *ToLocation.Value()}, {"spaceObjectType", ToLower(MemberOf(ToLocationType.Value())->name)}};
    return JsonObject{{"mode", "normal"}, {"target", target},
        {"missionId", static_cast<std::int64_t>(MissionType.Value())}, {"ships", ShipsOnMission.ForRequest()},
        {"options", options}};
}

}  // namespace zorna
