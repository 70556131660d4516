#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <string>
#include <vector>

namespace zorna {

enum class ActionType;

/// What the server lets the player do with another player or an alliance, as lists have it.
class OfferedActions {
    Q_GADGET
    QML_VALUE_TYPE(offeredActions)
    Q_PROPERTY(QString name READ GetName)

public:
    bool operator==(const OfferedActions&) const = default;
    /// The id of the player, or of the alliance that takes applications.
    std::int64_t Id = 0;
    std::string Name;
    std::vector<ActionType> Actions;

private:
    QString GetName() const { return QString::fromStdString(Name); }
};

}  // namespace zorna
