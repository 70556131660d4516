#include "core/configuration/Pipeline.h"

namespace zorna {

const std::int64_t Pipeline::Id = ZORNA_PIPELINE_ID;

}  // namespace zorna
