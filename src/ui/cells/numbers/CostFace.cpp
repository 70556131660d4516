#include "ui/cells/numbers/CostFace.h"

#include <algorithm>

#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Resources.h"
#include "planet/records/BuildOptions.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {

CostFace::CostFace(const Cost& cost)
    : Sprite(QString::fromStdString(GetSpriteName(cost.Resource)))
    , Name(QString::fromStdString(Localize(cost.Resource)))
    , Amount(ToShortText(cost.Amount)) {
    if (cost.Amount > 0) {
        Share = std::clamp(1 - static_cast<double>(cost.Missing) / static_cast<double>(cost.Amount), 0.0, 1.0);
    }
}

}  // namespace zorna

#include "moc_CostFace.cpp"
