#include "account/screens/settings/ServerSettingEntry.h"

#include "core/enums/EnumTexts.h"
#include "core/enums/SpriteAttribute.h"

namespace zorna {

ServerSettingEntry::ServerSettingEntry(ServerSettingTypes type, QVariantList parameters)
    : Sprite(QString::fromStdString(GetSpriteName(type)))
    , TextKey(QString::fromStdString(GetLocaKey(type)))
    , Parameters(std::move(parameters)) {}

}  // namespace zorna

#include "moc_ServerSettingEntry.cpp"
