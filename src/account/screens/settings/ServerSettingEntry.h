#pragma once

#include <QtQml/qqmlregistration.h>
#include <QVariantList>

#include "account/records/SettingTypes.h"

namespace zorna {

/// One of the server's rules: its sign and its words, with the value in them.
struct ServerSettingEntry {
    Q_GADGET
    QML_ANONYMOUS
    Q_PROPERTY(QString sprite MEMBER Sprite CONSTANT)
    Q_PROPERTY(QString textKey MEMBER TextKey CONSTANT)
    Q_PROPERTY(QVariantList parameters MEMBER Parameters CONSTANT)

public:
    ServerSettingEntry() = default;
    explicit ServerSettingEntry(ServerSettingTypes type, QVariantList parameters = {});
    bool operator==(const ServerSettingEntry&) const = default;

    QString Sprite;
    QString TextKey;
    QVariantList Parameters;
};

}  // namespace zorna
