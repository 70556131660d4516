#pragma once

#include "core/results/Report.h"
#include "fleet/records/WreckFieldErrors.h"

namespace zorna {

struct WreckFieldResponse
    : Report<Success, InvalidError, General::ForbiddenError, WreckFieldRequest::ResourceNotFoundError,
          WreckFieldRequest::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
