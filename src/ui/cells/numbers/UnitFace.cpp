#include "ui/cells/numbers/UnitFace.h"

#include "api/staticdata/records/Technology.h"
#include "core/formatting/Numbers.h"

namespace zorna {

UnitFace::UnitFace(const Static::Technology& technology, std::int64_t amount)
    : Sprite(QString::fromStdString(technology.GetSpriteName()))
    , Name(QString::fromStdString(technology.Name))
    , Id(technology.Id)
    , Amount(amount) {}

QString UnitFace::AmountText() const {
    return Amount == kUnlimited ? QStringLiteral("\u221E") : QString::fromStdString(ToStringWithCulture(Amount));
}

}  // namespace zorna

#include "moc_UnitFace.cpp"
