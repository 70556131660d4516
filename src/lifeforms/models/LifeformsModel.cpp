#include "lifeforms/models/LifeformsModel.h"

#include <algorithm>

namespace zorna {

const Static::Lifeform* LifeformsModel::GetStaticLifeform(LifeformTypes type) const {
    const auto found = std::ranges::find(StaticLifeforms(), type, &Static::Lifeform::Type);
    return found != StaticLifeforms().end() ? &*found : nullptr;
}

}  // namespace zorna
