#pragma once

#include "social/records/Alliance.h"

namespace zorna {

/// Keeps what each fetch of the player tells of the alliance.
class IAllianceModel {
public:
    virtual ~IAllianceModel() = default;
    virtual void SetHasAlliance(bool hasAlliance) = 0;
    virtual void SetPendingApplication(std::optional<Application> application) = 0;
};

}  // namespace zorna
