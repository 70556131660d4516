#pragma once

#include "core/results/Report.h"
#include "planet/records/BuildListAnswers.h"
#include "planet/records/BuildListErrors.h"

namespace zorna {

/// How a command that changes a queue went.
struct BuildListsResponse : Report<BuildListSuccessResponse, General::ForbiddenError, BuildList::ResourceNotFoundError,
                                BuildList::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
