#pragma once

#include "core/results/Report.h"
#include "planet/records/Resources.h"

namespace zorna {

struct ResourcesResponse : Report<Resources, InvalidError, General::ForbiddenError, General::ResourceNotFoundError,
                               ResourcesError::GamePlayError, InternalServerError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
