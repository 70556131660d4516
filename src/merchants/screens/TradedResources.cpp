#include "merchants/screens/TradedResources.h"

#include "core/enums/EnumTexts.h"
#include "core/enums/ResourceKinds.h"

namespace zorna {

QStringList TradedResources::Names() {
    QStringList names;
    for (const ResourceType type : ResourceKinds::kTraded) {
        names.append(QString::fromStdString(GetSpriteName(type)));
    }
    return names;
}

}  // namespace zorna

#include "moc_TradedResources.cpp"
