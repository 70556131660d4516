#pragma once

#include "core/results/Report.h"
#include "fleet/records/CheckTargetErrors.h"
#include "fleet/records/FleetCheckResult.h"
#include "fleet/records/FleetTemplate.h"
#include "fleet/records/RecallFleetErrors.h"
#include "fleet/records/SendFleetErrors.h"
#include "fleet/records/SendFleetResult.h"

namespace zorna {

struct SendFleetReport
    : Report<SendFleetResult, ValidationError, InvalidError, General::ForbiddenError, SendFleet::ResourceNotFoundError,
          SendFleet::GamePlayError, InternalServerError, General::Error> {
    using Report::Report;

    bool IsInsufficientResourcesError() const {
        const auto* refused = Get<SendFleet::GamePlayError>();
        return refused != nullptr && refused->Error() == SendFleetErrorType::InsufficientResources;
    }
};

struct CheckTargetResponse
    : Report<FleetCheckResult, CheckTarget::ResourceNotFoundError, CheckTarget::GamePlayError, General::Error> {
    using Report::Report;
};

struct RecallFleetResponse : Report<Success, InvalidError, RecallFleet::UnionError, RecallFleet::ResourceNotFoundError,
                                 RecallFleet::GamePlayError, InternalServerError, General::Error> {
    using Report::Report;
};

struct DefaultEspionageMissionReport : Report<Success, SendFleet::GamePlayError, General::Error> {
    using Report::Report;
};

/// The success is the number of ships that were sent.
struct RecycleDebrisResponse : Report<std::int64_t, SendFleet::GamePlayError, General::Error> {
    using Report::Report;
};

struct FleetTemplateResponse
    : Report<FleetTemplate, General::ForbiddenError, SendFleet::GamePlayError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
