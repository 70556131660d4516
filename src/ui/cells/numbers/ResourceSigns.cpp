#include "ui/cells/numbers/ResourceSigns.h"

#include "core/enums/EnumTexts.h"
#include "core/enums/ResourceKinds.h"

namespace zorna {
namespace {

QStringList SignsOf(const auto& resources) {
    QStringList names;
    for (const ResourceType type : resources) {
        names.append(QString::fromStdString(GetSpriteName(type)));
    }
    return names;
}

}  // namespace

QStringList ResourceSigns::Traded() { return SignsOf(ResourceKinds::kTraded); }
QStringList ResourceSigns::Shipped() { return SignsOf(ResourceKinds::kShipped); }

}  // namespace zorna

#include "moc_ResourceSigns.cpp"
