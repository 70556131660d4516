#include "fleet/models/ISendFleetViewModel.h"

#include <algorithm>

#include "api/requests/JsonBodies.h"
#include "core/collections/Texts.h"
#include "core/enums/EnumTable.h"
#include "core/enums/SpaceObjects.h"

namespace zorna {

ISendFleetViewModel::ISendFleetViewModel() {
    CheckTargetResponse
        .Subscribe([this](const auto&) {
            UpdateMissions();
            UpdateSpeeds();
            const FleetCheckResult* result = CheckResult();
            m_briefing = result != nullptr ? result->Briefing : std::nullopt;
        })
        .AddTo(m_lifetime);
    MissionType.Subscribe([this](MissionTypes) { UpdateSpeeds(); }).AddTo(m_lifetime);
}

const FleetCheckResult* ISendFleetViewModel::CheckResult() const {
    const auto& response = CheckTargetResponse.Value();
    return response ? response->Get<FleetCheckResult>() : nullptr;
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

void ISendFleetViewModel::Reset() {
    const auto ended = std::exchange(Check, nullptr);
    CheckTargetResponse = nullptr;
    ToLocation = std::nullopt;
    ShipsOnMission.Clear();
    MissionType = MissionTypes::None;
    ToLocationType = SpaceObjectType::Unknown;
    UnionId = std::nullopt;
    Speed = std::nullopt;
    HoldingTime = std::chrono::hours::zero();
    PreferredFleetSpeed = 100;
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

std::optional<std::string> ISendFleetViewModel::ToJson() const {
    const auto body = Body({});
    return body ? body->ToJson() : std::nullopt;
}

}  // namespace zorna
