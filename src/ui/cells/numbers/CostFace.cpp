#include "ui/cells/numbers/CostFace.h"

#include <algorithm>

#include "core/enums/EnumAttributeReaders.h"
#include "core/formatting/Numbers.h"

namespace zorna {

CostFace::CostFace(const Cost& cost)
    : m_sprite(QString::fromStdString(GetSpriteName(cost.Resource)))
    , m_amount(QString::fromStdString(FormatNumberAbbreviated(static_cast<double>(cost.Amount)))) {
    if (cost.Amount > 0) {
        m_share = std::clamp(1 - static_cast<double>(cost.Missing) / static_cast<double>(cost.Amount), 0.0, 1.0);
    }
}

}  // namespace zorna

#include "moc_CostFace.cpp"
