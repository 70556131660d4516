#include "ui/cells/numbers/StorageFace.h"

#include <algorithm>

#include "api/records/spaceobjects/Resource.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Resources.h"
#include "core/formatting/Numbers.h"

namespace zorna {

StorageFace::StorageFace(const Resource& resource, std::int64_t change)
    : Sprite(QString::fromStdString(GetSpriteName(resource.Type)))
    , Name(QString::fromStdString(Localize(resource.Type)))
    , Amount(QString::fromStdString(FormatNumberAbbreviated(resource.Amount))) {
    const double moved = static_cast<double>(change);
    if (resource.StorageCapacity > 0) {
        Level = std::clamp(resource.Amount / resource.StorageCapacity, 0.0, 1.0);
        Moved = std::clamp(moved / resource.StorageCapacity, -Level, 1 - Level);
    }
    if (change != 0) {
        Change = (change > 0 ? "+" : "") + QString::fromStdString(FormatNumberAbbreviated(moved));
    }
}

}  // namespace zorna

#include "moc_StorageFace.cpp"
