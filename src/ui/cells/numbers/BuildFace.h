#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>

namespace zorna {

struct BuildListEntry;

/// What `Ring` and `TechnologyTile` show of something that is being built, at the moment when this is made: the screen
/// makes it anew each second while it is in sight.
class BuildFace {
    Q_GADGET
    QML_VALUE_TYPE(buildFace)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString name MEMBER Name)
    /// The level that will be reached, or the amount.
    Q_PROPERTY(QString target MEMBER Target)
    /// The time until it is ready, in short.
    Q_PROPERTY(QString time MEMBER Time)
    /// The time in its largest unit: "5h" for "5h 20m".
    Q_PROPERTY(QString shortTime READ ShortTime)
    /// How far it has come, from 0 to 1; negative when nothing is being built.
    Q_PROPERTY(double progress MEMBER Progress)
    /// The building is being torn down by one level.
    Q_PROPERTY(bool demolishes MEMBER Demolishes)
    /// The colour by its name in the theme: research has its own.
    Q_PROPERTY(QString tone MEMBER Tone)

public:
    BuildFace() = default;
    bool operator==(const BuildFace&) const = default;
    explicit BuildFace(const BuildListEntry& entry);

    QString Sprite;
    QString Name;
    QString Target;
    QString Time;
    QString ShortTime() const { return Time.section(' ', 0, 0); }
    double Progress = -1;
    bool Demolishes = false;
    QString Tone = "chosen";
};

}  // namespace zorna
