#pragma once

#include "core/results/Report.h"
#include "fleet/records/UnionErrors.h"
#include "fleet/records/Unions.h"

namespace zorna {

struct OwnedUnionResponse : Report<OwnedUnion, Unions::ForbiddenError, RequiredLockError, InvalidError,
                                Unions::ResourceNotFoundError, General::Error> {
    using Report::Report;
};

struct StartUnionResponse : Report<Success, Unions::ForbiddenError, RequiredLockError, InvalidError,
                                Unions::ResourceNotFoundError, Unions::GamePlayError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
