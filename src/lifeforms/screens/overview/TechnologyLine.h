#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>

#include "api/staticdata/records/Technology.h"
#include "core/enums/EnumTexts.h"

namespace zorna {

/// What `LifeformListEntry` shows of a technology.
class TechnologyLine {
    Q_GADGET
    QML_VALUE_TYPE(technologyLine)
    Q_PROPERTY(QString sprite MEMBER m_sprite CONSTANT)
    Q_PROPERTY(QString name MEMBER m_name CONSTANT)
    Q_PROPERTY(QString text MEMBER m_text CONSTANT)

public:
    TechnologyLine() = default;
    bool operator==(const TechnologyLine&) const = default;
    explicit TechnologyLine(const Static::Technology& technology)
        : m_sprite(QString::fromStdString(technology.GetSpriteName()))
        , m_name(QString::fromStdString(technology.Name))
        , m_text(QString::fromStdString(technology.ShortDescription)) {}

private:
    QString m_sprite;
    QString m_name;
    QString m_text;
};

}  // namespace zorna
