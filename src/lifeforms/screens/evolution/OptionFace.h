#pragma once

#include "lifeforms/screens/overview/TechnologyLine.h"

namespace zorna {

/// What can come into a slot.
class OptionFace {
    Q_GADGET
    QML_VALUE_TYPE(optionFace)
    Q_PROPERTY(zorna::TechnologyLine technology READ GetTechnology)
    Q_PROPERTY(int level MEMBER Level)
    /// The chance to get this technology, in percent.
    Q_PROPERTY(int chance MEMBER Chance)
    /// The price in artifacts; empty when they cannot buy the technology.
    Q_PROPERTY(QString price MEMBER Price)
    Q_PROPERTY(bool affordable MEMBER IsAffordable)

public:
    bool operator==(const OptionFace&) const = default;
    TechnologyLine Technology;
    int Level = 0;
    int Chance = 0;
    QString Price;
    bool IsAffordable = false;

private:
    TechnologyLine GetTechnology() const { return Technology; }
};

}  // namespace zorna
