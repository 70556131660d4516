#include "fleet/models/PlainSendFleetViewModel.h"

#include "api/requests/JsonBodies.h"
#include "core/enums/SpaceObjects.h"

namespace zorna {

PlainSendFleetViewModel::PlainSendFleetViewModel() {
    CheckTargetResponse
        .Subscribe([this](const auto&) {
            UpdateSpeeds();
            UpdateBriefing();
        })
        .AddTo(m_lifetime);
    MissionType.Subscribe([this](MissionTypes) { UpdateSpeeds(); }).AddTo(m_lifetime);
}

void PlainSendFleetViewModel::Reset() {
    ForgetCheck();
    ToLocation = std::nullopt;
    ShipsOnMission.Clear();
    MissionType = MissionTypes::None;
    ToLocationType = SpaceObjectType::Unknown;
    UnionId = std::nullopt;
    Speed = std::nullopt;
    HoldingTime = std::chrono::hours::zero();
    PreferredFleetSpeed = 100;
}

std::optional<std::string> PlainSendFleetViewModel::ToJson() const {
    const auto body = Body({});
    return body ? body->ToJson() : std::nullopt;
}

}  // namespace zorna
