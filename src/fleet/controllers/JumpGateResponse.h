#pragma once

#include "core/results/Report.h"
#include "fleet/records/JumpGateErrors.h"

namespace zorna {

struct JumpGateResponse : Report<Success, General::ForbiddenError, JumpGateError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
