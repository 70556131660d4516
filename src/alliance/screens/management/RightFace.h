#pragma once

#include <QtQml/qqmlregistration.h>
#include <QVariant>

#include "alliance/records/AllianceRanks.h"

namespace zorna {

class StaticSettingsModel;

/// Something that a rank allows, or not.
class RightFace {
    Q_GADGET
    QML_VALUE_TYPE(rightFace)
    Q_PROPERTY(int option MEMBER Option)
    Q_PROPERTY(QString textKey MEMBER TextKey)
    /// A letter of the icon font.
    Q_PROPERTY(QString glyph MEMBER Glyph)
    Q_PROPERTY(bool given MEMBER IsGiven)

public:
    bool operator==(const RightFace&) const = default;
    int Option = 0;
    QString TextKey;
    QString Glyph;
    bool IsGiven = false;
};

/// All rights that the universe knows, always in the same order, and which of them the rank has. `rules` may be missing
/// while a look is being made.
QVariantList RightsOf(const RankResult& rank, const StaticSettingsModel* rules);

}  // namespace zorna
